// One strip with its boost, for a page that has no ProfileBoosts: it shows a player as he was when it was set up.
#pragma once

#include "ITacticsHandler.h"
#include "helpers/MonetaryFormatter.h"
#include "shown.h"

#include <QQmlEngine>

class QuickPlayerModalBoost : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a view model")
    SHOWN(QString, subTitleText)
    SHOWN(QString, boostButtonText)
    SHOWN(double, share)  // of the bar, for condition and morale
    SHOWN(int, morale)    // of its icon, from 0 to 4; -1 for the others
    SHOWN(bool, canBoost)

public:
    enum class BoostType { None, Fitness, Morale, Suspension, Injury };
    using ApplyBoostDelegate = std::function<Task<bool>(BoostType type)>;

    explicit QuickPlayerModalBoost(BoostType type) : boostType(type) {}

    void Initialize(const TacticsHandlerPlayer& player, ApplyBoostDelegate applyBoost, const MonetaryFormatter& money,
                    Moment now);
    Q_INVOKABLE void press() {
        if (canBoost) apply(boostType).Detach();
    }
    // What is left of an injury: "3 Days Remaining", "29 hours remaining".
    static QString RemainingTime(Span left);

    const BoostType boostType;

private:
    ApplyBoostDelegate apply;
};
