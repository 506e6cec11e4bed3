// The objectives, one kind at a time: a card for the whole, and a row for each of its parts.
#pragma once

#include "CountdownTimer.h"
#include "Fetching.h"
#include "Navigator.h"
#include "ObjectiveMessageRow.h"
#include "Rows.h"
#include "ViewModels.h"
#include "messages/TickMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesState.h"

class IAnalyticsHandler;

// One kind of objectives, as a tab.
class ObjectiveKind : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its screen")
    SHOWN(int, count)  // of the rewards that wait
    Q_PROPERTY(QString name MEMBER name CONSTANT)

public:
    ObjectiveKind(ObjectiveType type, const QString& name, const ObjectivesState& state);

    const ObjectiveType type;
    const QString name;  // the key of its text
};

class ObjectivesScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ObjectiveKind, kinds)
    SHOWN(int, current)  // the kind that is shown
    SHOWN(QString, title)
    SHOWN(ObjectiveMessageRow*, whole)  // the card; none while the kind has no objective
    SHOWN_ROWS(ObjectiveMessageRow, parts)
    SHOWN(QString, deadline)  // in words, as long as it is far away
    SHOWN(bool, isDueSoon)    // and then the countdown runs
    SHOWN_PART(CountdownTimer, countdown)
    SHOWN_PART(Fetching, fetching)

public:
    ObjectivesScreenViewModel(BaseScreenView& view, Navigator& navigator, IObjectivesRepository& repository,
                              const ObjectivesState& state, ILocalizer& texts, const MonetaryFormatter& money,
                              IAnalyticsHandler& analytics, MainLoop& loop, const Clock& clock,
                              const Broker<TickSecondEvent>& second);

    Task<> OnShown();
    Q_INVOKABLE void show(int kind);
    Q_INVOKABLE void claimWhole();
    Q_INVOKABLE void claim(ObjectiveMessageRow* part);

private:
    Task<> Fetch();
    void ShowObjectiveByType();
    void ShowSubObjectives();
    void LogMissingParent() const;
    void FollowDeadline();
    ObjectiveType Type() const { return (*(kinds.begin() + current))->type; }
    std::shared_ptr<Objective> Parent() const;
    Task<> Claim(std::shared_ptr<ObjectiveMessageRow> row);
    void LogClaim(const SubObjective& part) const;

    Navigator& navigator;
    IObjectivesRepository& repository;
    const ObjectivesState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    IAnalyticsHandler& analytics;
    const Clock& clock;
    const Broker<TickSecondEvent>& second;
    std::shared_ptr<ObjectiveMessageRow> card;
    Reactive<Moment> now;
    CountdownTimer countdown;
    Subscription overdue;
    Fetching fetching{"The objectives", [this] { return Fetch(); }};
};
