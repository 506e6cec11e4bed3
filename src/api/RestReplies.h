// What services make of the REST API's replies, each in a line:
//
//   return PartOf(http.Get<HydratedSeason>("/seasons/" + QString::number(seasonId)), &HydratedSeason::Season);
//   return Needed(DataOf(http.Get<ContractData>(path)));
//
// A refusal passes on to the caller as the API's client raises it.
#pragma once

#include "http/IHTTPService.h"

#include <QUrl>

// A text id as one piece of a path, whatever it holds.
inline QString PathSegment(const QString& id) { return QString::fromLatin1(QUrl::toPercentEncoding(id)); }

// A reply that nobody reads.
using AnyReply = json::value;

// Nothing when the reply is empty.
template <class T> Task<std::optional<T>> DataOf(IHTTPService::Reply<T> call) {
    auto reply = co_await std::move(call);
    co_return reply ? std::move(reply->Data) : std::nullopt;
}
template <class T, class Part> Task<Part> PartOf(IHTTPService::Reply<T> call, Part T::* part) {
    auto data = co_await DataOf(std::move(call));
    co_return data ? std::move((*data).*part) : Part();
}
// For who can't do without.
template <class T> Task<T> Needed(Task<std::optional<T>> data, const char* complaint = "the server's reply is empty") {
    auto found = co_await std::move(data);
    if (!found) throw std::runtime_error(complaint);
    co_return *std::move(found);
}
// Some servers say null for an empty list. Without an answer nobody knows that it is empty.
template <class T> Task<std::vector<T>> ListOf(IHTTPService::Reply<std::vector<T>> call) {
    auto reply = co_await Needed(std::move(call));
    co_return std::move(reply.Data).value_or(std::vector<T>());
}
