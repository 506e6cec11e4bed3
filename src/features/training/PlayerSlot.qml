import QtQuick
import Goalward.Training
import Goalward.Widgets

// A TrainingSlot with what one player's place has to show.
TrainingSlot {
    property IndividualTrainingPlayerSlot one

    player: one?.picture
    name: one?.picture.short ?? ""
    drillName: one?.work ?? ""
    gains: one?.gains ?? []
    counting: one?.counting ?? false
    gained: one?.gained ?? ""
    injured: one?.injured ?? false
    boosts: one?.boosts ?? 0
    busy: one?.busy ?? false
    hindrance: one?.hindrance ?? ""
}
