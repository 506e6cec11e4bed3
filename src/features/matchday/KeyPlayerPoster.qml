import Goalward.Matchday
import Goalward.Widgets

// Somebody to watch; a tap opens his profile.
PlayerPoster {
    required property KeyPlayer player

    text: player.name
    about: player.about
    picture.player: player.picture
    onClicked: player.open()
}
