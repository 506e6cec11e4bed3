// The two small rules of everything that waits: one run at a time, and the latest answer wins.
#pragma once

#include <QProperty>
#include <memory>

// A flag that is up while a task runs. A second tap finds it up and does nothing:
//
//   Task<> Panel::Buy() {
//       if (buying) co_return;
//       const Raised flag(buying);
class Raised {
public:
    explicit Raised(QProperty<bool>& flag) : flag(flag) { flag = true; }
    Raised(const Raised&) = delete;
    ~Raised() { flag = false; }

private:
    QProperty<bool>& flag;
};

// Hands out turns; only the latest one may still write its answer:
//
//   const auto turn = search.Next();
//   auto found = co_await players.Search(text);
//   if (!turn.IsLatest()) co_return;
class Turns {
public:
    class Turn {
    public:
        bool IsLatest() const { return *latest == number; }

    private:
        friend class Turns;
        explicit Turn(std::shared_ptr<int> latest) : latest(std::move(latest)), number(*this->latest) {}
        std::shared_ptr<int> latest;
        int number;
    };
    Turn Next() {
        ++*latest;
        return Turn(latest);
    }

private:
    std::shared_ptr<int> latest = std::make_shared<int>(0);
};
