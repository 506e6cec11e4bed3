// Who takes a free place, and what he trains there: first the squad, then the drills with what they would bring him.
#pragma once

#include "IndividualTraining.h"
#include "SquadTable.h"

class Training_SelectPlayerPanel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, isOpen)
    SHOWN(int, place)                           // that he takes, counted from 1
    SHOWN(IndividualTrainingPlayerSlot*, slot)  // none while the squad is shown
    SHOWN(QStringList, categories)              // the keys of their names
    SHOWN(int, category)
    SHOWN(QVariantList, drills)  // of the category
    SHOWN(int, drill)            // the one that is chosen
    SHOWN(bool, learnsPosition)  // instead of a drill; the training ground doesn't teach any yet
    SHOWN_PART(SquadTable, squad)

public:
    Training_SelectPlayerPanel(IndividualTraining& training, SquadTable& squad, const TrainingDrillsState& drillsState,
                               TrainingGround& ground, ILocalizer& texts);

    // Whoever has a place already gets another drill there, anybody else the next free one.
    using PlaceOf = std::function<int(int playerId)>;
    // The answer is whom the manager sends to what. He may also close the panel.
    using Assign = std::function<void(IndividualTraining::Slot slot)>;
    void Setup(PlaceOf placeOf, Assign assign);
    void SelectPlayer(int playerId);

    Q_INVOKABLE void chooseCategory(int index);
    Q_INVOKABLE void chooseDrill(int index);
    Q_INVOKABLE void assignDrillTrainingToSlot();
    Q_INVOKABLE void back();
    Q_INVOKABLE void close();

private:
    std::vector<std::shared_ptr<TrainingDrill>> Offered() const;
    Task<> PreviewAttributes(TrainingDrillType type);
    void Show(IndividualTraining::Slot next);

    IndividualTraining& training;
    SquadTable& squad;
    const TrainingDrillsState& drillsState;
    TrainingGround& ground;
    ILocalizer& texts;
    IndividualTraining::Slot chosen;
    PlaceOf placeOf;
    Assign assign;
    bool hasSquad = false;
};
