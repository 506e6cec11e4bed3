// The two small rules of everything that waits: one run at a time, and the latest answer wins.
#pragma once

#include "reactive.h"

#include <QString>
#include <memory>
#include <set>

// A flag that is up while a task runs. A second tap finds it up and does nothing:
//
//   Task<> Panel::Buy() {
//       if (buying) co_return;
//       const Raised flag(buying);
class Raised {
public:
    explicit Raised(Reactive<bool>& flag) : flag(flag) { flag = true; }
    Raised(const Raised&) = delete;
    ~Raised() { flag = false; }

private:
    Reactive<bool>& flag;
};

// The same for many things, each known by its id:
//
//       const Entered listing(beingBought, id);
//       if (!listing.IsFirst()) co_return;
class Entered {
public:
    Entered(std::set<QString>& ids, QString id) : ids(ids), id(std::move(id)), first(ids.insert(this->id).second) {}
    Entered(const Entered&) = delete;
    ~Entered() {
        if (first) ids.erase(id);
    }
    bool IsFirst() const { return first; }

private:
    std::set<QString>& ids;
    const QString id;
    const bool first;
};

// Hands out turns; only the latest one may still write its answer:
//
//   const auto turn = search.Next();
//   auto found = co_await players.Search(text);
//   if (!turn.IsLatest()) co_return;
class Turns {
    struct Count {
        int latest = 0, taken = 0;
    };

public:
    class Turn {
    public:
        bool IsLatest() const { return count->latest == number; }
        // For who wants each answer as soon as it is there. False when that to a later turn has come before.
        bool Take() const {
            if (number < count->taken) return false;
            count->taken = number;
            return true;
        }

    private:
        friend class Turns;
        explicit Turn(std::shared_ptr<Count> count) : count(std::move(count)), number(++this->count->latest) {}
        std::shared_ptr<Count> count;
        int number;
    };
    Turn Next() { return Turn(count); }

private:
    std::shared_ptr<Count> count = std::make_shared<Count>();
};
