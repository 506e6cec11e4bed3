/*
 * Lists the preparation tasks as rows and hands their repairs to the preparation service. Show
 * binds the list to the service's tasks and subscribes to it; when the list changes, the rows are
 * rebuilt and the server is asked about injured and suspended players. The rows hold no results of
 * their own but ask the service through bindings, so a repair shows up once the player state
 * changes.
 */
#include "MatchChecklist.h"

#include "log.h"

using enum MatchPreparationTaskType;

PreparationLevelRow::PreparationLevelRow(std::shared_ptr<MatchPreparationTask> shown,
                                         const MatchPreparationService& service, ILocalizer& texts)
    : subject(std::move(shown)) {
    struct Look {
        const char *kind, *icon, *repair;
    };
    // Every task type needs an entry, since the lookup below throws for one that is missing.
    static const std::map<MatchPreparationTaskType, Look> looks{{Injuries, {"injuries", "injury", "treat"}},
                                                                {Suspensions, {"suspensions", "suspended", "appeal"}},
                                                                {Morale, {"morale", "on", "cheer-up"}},
                                                                {MatchFitness, {"fitness", "energy", "restore"}}};
    const auto& task = *subject;
    const Look& look = looks.at(task.type);
    kind = QString(look.kind);
    icon = QString(look.icon);
    currency = QString(task.currency == GWDConstants::CurrencyType::boost_major ? "aid" : "energy");
    repair.setBinding([&texts, key = look.repair] { return texts.LocalizeAsync(key); });
    // The references in these bindings lead to the task, which subject keeps alive, and to the
    // service, which must outlive the row.
    text.setBinding([&] { return service.Description(task); });
    hint.setBinding([&] {
        QStringList names;
        for (const auto& player : service.Concerned(task)) names << player->Surname.Get();
        return names.join(", ");
    });
    passed.setBinding([&] { return service.Concerned(task).empty(); });
    cost.setBinding([&] { return service.Cost(task); });
    progress.setBinding([&] { return service.Progress(task); });
    busy.setBinding([&] { return task.busy.value(); });
}

// Fitness is dropped from the list alone. The level still counts it, so three passed rows can
// stand beside a level of 0.75.
void MatchChecklist::Show(bool withFitness) {
    // The tour opens the game's first page before there are any.
    tasks.setBinding([this, withFitness] {
        auto shown = service.Tasks();
        if (!withFitness) std::erase_if(shown, [](const auto& task) { return task->type == MatchFitness; });
        return shown;
    });
    showing = tasks.Subscribe([this](const auto& shown) {
        checks.Show(shown,
                    [this](const auto& task) { return std::make_shared<PreparationLevelRow>(task, service, texts); });
        for (const auto& task : shown) Refresh(task).Detach();
    });
    level.setBinding([this] { return double(service.PreparationLevel()); });
    // level is never negative here, so the label is that of this level and not of the one stored
    // in the service.
    verdict.setBinding([this] { return texts.LocalizeAsync(service.GetPreparationLevelLabel(float(level))); });
}

// Takes the task by shared pointer, because it runs detached and the list may change meanwhile.
// Morale and fitness need no request, nor does a task that concerns nobody.
Task<> MatchChecklist::Refresh(std::shared_ptr<MatchPreparationTask> task) {
    std::vector<int> ids;
    for (const auto& player : service.Concerned(*task)) ids.push_back(player->PlayerInstanceId);
    if (ids.empty()) co_return;
    if (task->type == Injuries) co_await players.GetPlayersInjuries(ids);
    if (task->type == Suspensions) co_await players.GetPlayersBans(ids);
}

// The row comes from QML and may have left the list by now.
void MatchChecklist::repair(PreparationLevelRow* row) {
    const auto shown = checks.Find(row);
    if (!shown) return;
    Log.Debug("Task button clicked: " + EnumName(shown->subject->type));
    Repair(shown->subject).Detach();
}

Task<> MatchChecklist::Repair(std::shared_ptr<MatchPreparationTask> task) {
    // Only a refusal from the server ends in the toast. A repair that is already running or a
    // purchase that was turned down counts as handled.
    if (!co_await service.Repair(task)) navigator.Toast(texts.LocalizeAsync("boost-failed"));
}
