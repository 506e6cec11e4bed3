// Hands a view model what its view is opened with, as the type that its OnCreated and OnShown take.
#pragma once

#include "ViewModels.h"
#include "json.h"
#include "parameters/ViewData.h"

#include <variant>

namespace showndata {

struct Nothing {};
template <class> struct Argument;
template <class ViewModel> struct Argument<Task<> (ViewModel::*)()> {
    using Type = Nothing;
};
template <class ViewModel, class Data> struct Argument<Task<> (ViewModel::*)(Data)> {
    using Type = Data;
};
template <auto step> using ArgumentOf = typename Argument<decltype(step)>::Type;

template <class Data>
concept Readable = Record<Data> || std::is_arithmetic_v<Data> || std::is_enum_v<Data> || std::is_same_v<Data, QString>;

// How a view that is opened with such data gets it, whoever brings it: the game as it is, a notification as JSON.
template <class Data> struct Reading {
    static constexpr bool fitsAll = false;
    template <class ID> static constexpr bool Opens(ID id) { return OpenedWith<Data>::Have(id); }
    static std::any Take(const std::any& given) {
        if (std::any_cast<Data>(&given)) return given;
        const auto* text = std::any_cast<json::value>(&given);
        if (!text) throw std::runtime_error("it is opened with something else");
        if constexpr (Readable<Data>)
            return FromJson<Data>(*text);
        else
            throw std::runtime_error("only the game itself can open it");
    }
};
template <> struct Reading<Nothing> {
    static constexpr bool fitsAll = true;
    static std::any Take(const std::any&) { throw std::runtime_error("it is opened with nothing"); }
};
template <> struct Reading<std::any> {
    static constexpr bool fitsAll = true;
    static std::any Take(const std::any& given) { return given; }
};
template <class First, class... Others> struct Reading<std::variant<First, Others...>> {
    static constexpr bool fitsAll = false;
    template <class ID> static constexpr bool Opens(ID id) {
        return Reading<First>::Opens(id) && (Reading<Others>::Opens(id) && ...);
    }
    static std::any Take(const std::any& given) { return TakeAs<First, Others...>(given); }

private:
    template <class Next, class... More> static std::any TakeAs(const std::any& given) {
        try {
            return std::variant<First, Others...>(std::any_cast<Next>(Reading<Next>::Take(given)));
        } catch (const std::runtime_error&) {
            if constexpr (sizeof...(More) == 0)
                throw;
            else
                return TakeAs<More...>(given);
        }
    }
};

// What the view model of a view takes.
template <class ViewModel>
using Of = std::conditional_t<std::is_same_v<ArgumentOf<&ViewModel::OnShown>, Nothing>,
                              ArgumentOf<&ViewModel::OnCreated>, ArgumentOf<&ViewModel::OnShown>>;

// Calls one of its steps with data that has been read, or with new data where there is none.
template <class ViewModel, auto step> Task<> Call(BaseViewModel& viewModel, const std::any& data) {
    auto& called = static_cast<ViewModel&>(viewModel);
    using Data = ArgumentOf<step>;
    if constexpr (std::is_same_v<Data, Nothing>)
        return (called.*step)();
    else if constexpr (std::is_same_v<Data, std::any>)
        return (called.*step)(data);
    else
        return (called.*step)(data.has_value() ? std::any_cast<Data>(data) : Data());
}

}  // namespace showndata
