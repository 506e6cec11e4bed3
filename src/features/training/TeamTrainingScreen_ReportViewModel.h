// What the team's day was worth: who learned how much, whom it tired, and who missed it.
#pragma once

#include "Rows.h"
#include "TeamTrainingScreenViewModel.h"
#include "TrainingGround.h"
#include "training/TrainingResults.h"

class TrainingReportRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the report")
    SHOWN(QString, place)
    SHOWN(QString, name)
    SHOWN(bool, trained)
    SHOWN(double, before)  // his rating
    SHOWN(double, after)
    SHOWN(QString, gained)  // "+0.9"; empty where it is too little to print
    SHOWN(double, condition)
    SHOWN(int, spent)       // of his condition
    SHOWN(QString, missed)  // why he didn't train, if there is a reason
    SHOWN(bool, injured)
    SHOWN(int, boosts)  // that heal or restore him
    SHOWN(bool, busy)

public:
    // Who missed the training has no result.
    struct Trained {
        std::shared_ptr<Player> player;
        std::shared_ptr<PlayerTeamTrainingResult> result;
        bool operator==(const Trained&) const = default;
    };
    TrainingReportRow(Trained subject, const TrainingGround& ground, Looks& looks, ILocalizer& texts);
    const Trained subject;
};

class TeamTrainingScreen_ReportViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(TrainingReportRow, players)
    SHOWN(QVariantMap, cover)  // who learned most; empty when nobody has trained
    SHOWN(int, squad)
    SHOWN(int, injured)
    SHOWN(QString, again)

public:
    TeamTrainingScreen_ReportViewModel(BaseTabView& view, TrainingGround& ground, const TrainingState& state,
                                       Looks& looks, Navigator& navigator, ILocalizer& texts);
    Task<> OnShown(TrainingTabParams params);

    Q_INVOKABLE void open(TrainingReportRow* row);
    Q_INVOKABLE void openBest();
    Q_INVOKABLE void boost(TrainingReportRow* row);
    Q_INVOKABLE void trainAgain();

private:
    void SetupReport();
    Task<> Boost(std::shared_ptr<TrainingReportRow> row);

    TrainingGround& ground;
    const TrainingState& state;
    Looks& looks;
    Navigator& navigator;
    ILocalizer& texts;
    TrainingTabParams paramSetup;
};
