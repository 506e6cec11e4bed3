// The checks before a match as a page lists them, each with its repair.
#pragma once

#include "MatchPreparationService.h"
#include "Navigator.h"
#include "Rows.h"

#include <QQmlEngine>

class PreparationLevelRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a checklist")
    SHOWN(QString, kind)
    SHOWN(QString, icon)
    SHOWN(QString, text)
    SHOWN(QString, hint)  // who is concerned
    SHOWN(bool, passed)
    SHOWN(QString, repair)
    SHOWN(int, cost)
    SHOWN(QString, currency)  // the boost's icon
    SHOWN(double, progress)
    SHOWN(bool, busy)

public:
    PreparationLevelRow(std::shared_ptr<MatchPreparationTask> shown, const MatchPreparationService& service,
                        ILocalizer& texts);
    const std::shared_ptr<MatchPreparationTask> subject;
};

class MatchChecklist : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(PreparationLevelRow, checks)
    SHOWN(double, level)  // from 0 to 1
    SHOWN(QString, verdict)

public:
    MatchChecklist(MatchPreparationService& service, IPlayerRepository& players, Navigator& navigator,
                   ILocalizer& texts)
        : service(service), players(players), navigator(navigator), texts(texts) {}

    // Whoever is out gets the end of it from the server, since the price depends on it.
    void Show(bool withFitness);
    Q_INVOKABLE void repair(PreparationLevelRow* row);

private:
    Task<> Refresh(std::shared_ptr<MatchPreparationTask> task);
    Task<> Repair(std::shared_ptr<MatchPreparationTask> task);

    MatchPreparationService& service;
    IPlayerRepository& players;
    Navigator& navigator;
    ILocalizer& texts;
    Reactive<std::vector<std::shared_ptr<MatchPreparationTask>>> tasks;
    Subscription showing;
};
