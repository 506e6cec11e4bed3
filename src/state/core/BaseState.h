// What all states of the game share. A state holds one record of reactive values and the rules that belong to it.
#pragma once

#include "fields.h"
#include "json.h"

struct BaseData {
    Reactive<bool> Saving = false;  // up while a save or a join that changes the record is running

    FIELDS(Saving)

private:
    friend class SavingNow;
    int saves = 0;
};

// Holds the flag up. It falls when the last save under way has ended, whichever way.
class SavingNow {
public:
    explicit SavingNow(BaseData& data) : data(data) {
        ++data.saves;
        data.Saving = true;
    }
    SavingNow(const SavingNow&) = delete;
    ~SavingNow() {
        if (--data.saves == 0) data.Saving = false;
    }

private:
    BaseData& data;
};

class BaseState {
public:
    BaseState() = default;
    BaseState(const BaseState&) = delete;
    virtual ~BaseState() = default;
    // Empties the record in place, so that whoever observes it goes on hearing of its changes.
    virtual void ResetData() = 0;

    bool resetOnGameLaunch = true;
    Moment LastTimePopulated = noMoment;
};

// A state derives from it, with its record: class PlayerState : public State<PlayerStateData>.
template <class Data>
class State : public BaseState {
public:
    Data& GetData() { return data; }
    const Data& GetData() const { return data; }
    Data GetDataAsClone() const { return DeepClone(data); }

    // Keeps a copy of the record as it is now, of which the newest few stay, and tells whoever listens.
    void NotifyChange() {
        AddData(GetDataAsClone());
        if (dataHistory.size() > historySize) dataHistory.erase(dataHistory.begin());
        OnStateChanged.Raise(*this);
    }
    void AddData(Data record) { dataHistory.push_back(std::move(record)); }
    void SetHistorySize(std::size_t size) { historySize = size; }
    void ClearHistory() { dataHistory.clear(); }
    const std::vector<Data>& GetDataHistory() const { return dataHistory; }

    Events<State&> OnStateChanged;

protected:
    Data data;

private:
    std::vector<Data> dataHistory;
    std::size_t historySize = 5;
};
