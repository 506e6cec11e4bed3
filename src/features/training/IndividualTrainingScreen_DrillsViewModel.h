// Who trains on his own today, and what. Players fill the places from the left.
#pragma once

#include "Fetching.h"
#include "IndividualTrainingScreenViewModel.h"
#include "Rows.h"
#include "Training_SelectPlayerPanel.h"
#include "adverts/AdsController.h"

// Holds the places of today's individual training and takes the manager's taps on them. The rows
// are the only list of who trains: Chosen copies them for checks, changes and the run, and
// trainingSelections.Show puts a changed list back. OnShown keeps the record of the tab and starts
// the fetching, on which the number of places depends.
class IndividualTrainingScreen_DrillsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(IndividualTrainingPlayerSlot, trainingSelections)
    SHOWN(int, places)    // that the training ground has
    SHOWN(int, capacity)  // its level, which gives them
    SHOWN(bool, isRunning)
    SHOWN(QString, again)  // when it goes on, once the server has closed the ground for today
    SHOWN_PART(Fetching, fetching)
    SHOWN_PART(Training_SelectPlayerPanel, selectPlayerPanel)

public:
    IndividualTrainingScreen_DrillsViewModel(BaseTabView& view, IndividualTraining& training, TrainingGround& ground,
                                             Training_SelectPlayerPanel& selectPlayerPanel,
                                             ITrainingDrillsRepository& drills, IFacilitiesRepository& facilities,
                                             const TrainingState& state, AdsController& adverts, Navigator& navigator);
    Task<> OnShown(IndividualTrainingTabParams params);

    // Does nothing while a training runs or when no place is left; in the latter case a message
    // says why.
    Q_INVOKABLE void choosePlayer();
    Q_INVOKABLE void remove(IndividualTrainingPlayerSlot* slot);
    Q_INVOKABLE void clear() { trainingSelections.Clear(); }
    Q_INVOKABLE void boost(IndividualTrainingPlayerSlot* slot);
    Q_INVOKABLE void train() { RunTraining(false).Detach(); }
    Q_INVOKABLE void watchAndTrain() { WatchAndTrain().Detach(); }
    Q_INVOKABLE void build() { ground.OpenFacilities(); }
    Q_INVOKABLE void buildMore();  // for a place that isn't there yet

protected:
    void OnClose() override;

private:
    // A copy of the list that shares the slots: erasing from it leaves the page alone until it is
    // shown again, but a change to a slot is seen at once.
    IndividualTraining::Slots Chosen() const { return {trainingSelections.begin(), trainingSelections.end()}; }
    Task<> Fetch();
    void AutoSelectPlayer(int playerId);
    int PlaceOf(int playerId) const;
    bool HasRoom(int place) const;
    void OpenPanel();
    void Assign(IndividualTraining::Slot slot);
    void RefreshSlots();
    Task<> Boost(IndividualTraining::Slot slot);
    Task<> WatchAndTrain();
    Task<> RunTraining(bool adBoosted);

    // These are borrowed, and the bindings from the constructor use some of them too, so they have
    // to outlive the tab.
    IndividualTraining& training;
    TrainingGround& ground;
    Training_SelectPlayerPanel& selectPlayerPanel;
    ITrainingDrillsRepository& drills;
    IFacilitiesRepository& facilities;
    AdsController& adverts;
    Navigator& navigator;
    // From the last opening, and later with the results of the last run. Its player id is shared
    // with the screen, so taking it here takes it there as well.
    IndividualTrainingTabParams tabParams;
    Fetching fetching{"The drills", [this] { return Fetch(); }};
};
