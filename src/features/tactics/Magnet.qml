import QtQuick
import Goalward.Screens
import Goalward.Tactics
import Goalward.Widgets

// A player of the squad as he is put about on the board.
PlayerMarker {
    property TacticsPlayer player

    text: player?.name ?? ""
    place: player ? Texts.of(player.place) : ""
    misfit: player?.misfit ?? 0
    condition: player?.fitness ?? 100
    rating: player?.rating ?? 0
    mark: player?.trouble ?? ""
    captain: player?.captain ?? false
    morale: player?.morale ?? -1
    cards: player?.cards ?? 0
    change: player?.change ?? 0
    shirt.number: player && player.slot >= 0 ? player.slot + 1 : ""
}
