// Scopes: who gets which object, and how long it lives.
#pragma once

#include "main_loop.h"

#include <boost/core/demangle.hpp>
#include <concepts>
#include <memory>
#include <stdexcept>
#include <string>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

// What a scope throws when it can't build an object: the message names the whole chain that asked for it.
struct ScopeError : std::logic_error {
    using std::logic_error::logic_error;
};

// A scope builds one object of each registered type at its first use and passes its constructor the services that it
// asks for by reference, itself included. What a scope lacks, its parent gives. Objects go in the reverse order of
// their building.
class Scope : public std::enable_shared_from_this<Scope> {
public:
    static std::shared_ptr<Scope> Root() { return std::shared_ptr<Scope>(new Scope(nullptr)); }
    std::shared_ptr<Scope> Child() { return std::shared_ptr<Scope>(new Scope(shared_from_this())); }
    Scope(const Scope&) = delete;
    ~Scope() {
        ticks.Dispose();
        while (!built.empty()) {
            const auto last = built.back();
            built.pop_back();
            last.destroy(last.object);
        }
    }

    // One object for the whole scope, served as itself and as each of its interfaces.
    template <class T, class... Interfaces> void Single() {
        makers[typeid(T)] = {Build<T>, false};
        (As<Interfaces, T>(), ...);
    }
    // A new object for each who asks. They all live as long as the scope.
    template <class T> void Transient() { makers[typeid(T)] = {Build<T>, true}; }
    // An object that lives elsewhere, longer than this scope.
    template <class T, class... Interfaces> void Instance(T& object) {
        objects[typeid(T)] = &object;
        ((objects[typeid(Interfaces)] = static_cast<Interfaces*>(&object)), ...);
    }
    bool Has(std::type_index type) const {
        return makers.contains(type) || objects.contains(type) || (parent && parent->Has(type));
    }
    template <class T> T& Get() { return *static_cast<T*>(Find(typeid(T))); }
    // An object that is built when the scope starts, in the order of registration. Its Start() is called once all are
    // built, its Tick() in each frame, and its Dispose() when the scope's time is over.
    template <class T, class... Interfaces> void EntryPoint() {
        Single<T, Interfaces...>();
        entries.push_back([](Scope& scope, Stage stage) -> Subscription {
            T& entry = scope.Get<T>();
            if constexpr (requires { entry.Start(); })
                if (stage == Stage::Start) entry.Start();
            if constexpr (requires { entry.Dispose(); })
                if (stage == Stage::End) entry.Dispose();
            if constexpr (requires { entry.Tick(); })
                if (stage == Stage::Tick) return scope.Get<MainLoop>().Update.Subscribe([&entry] { entry.Tick(); });
            return nullptr;
        });
    }
    void Start() {
        for (const Stage stage : {Stage::Build, Stage::Start, Stage::Tick})
            for (const auto& entry : std::vector(entries))
                if (auto ticking = entry(*this, stage)) ticks += std::move(ticking);
    }
    // A scene is over, though a child may still need what the scope holds.
    void End() {
        ticks.Clear();
        for (std::size_t i = entries.size(); i-- > 0;) entries[i](*this, Stage::End);
    }
    // A new object that belongs to the caller, its constructor served from this scope. It has to go before the scope.
    template <class T> std::shared_ptr<T> Make() { return std::shared_ptr<T>(New<T>(), Destroy<T>); }

private:
    explicit Scope(std::shared_ptr<Scope> parent) : parent(std::move(parent)) { Instance(*this); }

    // Stands for any constructor parameter. The second conversion makes a parameter by value ambiguous: it would copy
    // the service.
    template <class T> struct Argument {
        Scope& scope;
        template <class Service>
            requires(!std::same_as<std::remove_cv_t<Service>, T>)
        operator Service&() const {
            return scope.Get<std::remove_cv_t<Service>>();
        }
        template <class Service>
            requires(!std::same_as<std::remove_cv_t<Service>, T>)
        operator Service() const;
    };
    template <class T, std::size_t... I> T* New(std::index_sequence<I...> = {}) {
        if constexpr (requires(Argument<T> argument) { new T((static_cast<void>(I), argument)...); }) {
            return new T((static_cast<void>(I), Argument<T>{*this})...);
        } else if constexpr (std::is_abstract_v<T>) {
            return new T;  // the compiler names what the class leaves out
        } else if constexpr (sizeof...(I) < 32) {
            return New<T>(std::make_index_sequence<sizeof...(I) + 1>());
        } else {
            static_assert(sizeof...(I) < 32,
                          "a scope builds classes whose constructor takes only services, by reference");
        }
    }
    // An object's own tasks end while its members still live, since their locals may use them.
    template <class T> static void Destroy(T* object) {
        if constexpr (requires { object->EndTasks(); }) object->EndTasks();
        delete object;
    }
    template <class T> static void* Build(Scope& scope) {
        T* object = scope.New<T>();
        scope.built.push_back({object, [](void* old) { Destroy(static_cast<T*>(old)); }});
        return object;
    }
    template <class Interface, class T> void As() {
        makers[typeid(Interface)] = {[](Scope& scope) -> void* { return static_cast<Interface*>(&scope.Get<T>()); },
                                     false};
    }
    void* Find(std::type_index type) {
        const auto name = [&] { return boost::core::demangle(type.name()); };
        for (Scope* scope = this; scope; scope = scope->parent.get()) {
            if (auto object = scope->objects.find(type); object != scope->objects.end()) {
                if (!object->second) throw ScopeError(name() + " needs itself");
                return object->second;
            }
            if (auto maker = scope->makers.find(type); maker != scope->makers.end()) {
                scope->objects[type] = nullptr;  // being built
                try {
                    void* object = maker->second.build(*scope);
                    if (maker->second.anew)
                        scope->objects.erase(type);
                    else
                        scope->objects[type] = object;
                    return object;
                } catch (const ScopeError& error) {
                    scope->objects.erase(type);
                    throw ScopeError(error.what() + (", asked for by " + name()));
                } catch (...) {
                    scope->objects.erase(type);
                    throw;
                }
            }
        }
        throw ScopeError("nothing is registered for " + name());
    }

    enum class Stage { Build, Start, Tick, End };
    struct Built {
        void* object;
        void (*destroy)(void*);
    };
    struct Maker {
        void* (*build)(Scope&);
        bool anew;  // for each who asks
    };
    std::shared_ptr<Scope> parent;
    std::unordered_map<std::type_index, Maker> makers;
    std::unordered_map<std::type_index, void*> objects;
    std::vector<Built> built;
    std::vector<Subscription (*)(Scope&, Stage)> entries;
    Subscriptions ticks;
};

// One broker for each type of message.
template <class... Messages> void RegisterBrokers(Scope& scope) { (scope.Single<Broker<Messages>>(), ...); }
