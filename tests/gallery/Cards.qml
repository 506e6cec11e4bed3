pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// Players to collect, to buy and to sell.
Page {
    id: page

    component Face: PlayerCard {
        property var player
        text: player.name
        potential: 95
        groups: [["Technical", 100], ["Physical", 0], ["Mental", 88.9], ["Set pieces", 50.5]]
        picture { portrait { skin: player.skin; hair: player.hair; cut: player.cut; beard: player.beard } }
    }
    Row {
        x: Theme.margin
        y: Theme.gap
        height: Theme.px(Theme.snug ? 264 : 420)
        spacing: Theme.gap
        Face {
            height: parent.height
            width: Theme.px(250)
            player: Sample.players[1]
            about: "125.4M"
            condition: 0
            picture { rating: 100; place: "DMC"; marks: ["injury", "gavel"]; pattern: "sash" }
        }
        Face { size: "small"; player: Sample.players[2]; condition: 58; picture { rating: 75.5; place: "AML" } }
        Face {
            size: "small"
            player: Sample.players[0]
            picture { rating: 0; place: "FC"; grade: 4; pattern: "hoops" }
        }
        Face { size: "mini"; player: Sample.players[1]; picture { rating: 89.9; place: "GK"; marks: ["suspended"] } }
        DealBlock {
            width: Theme.px(300)
            height: parent.height
            icon: "gavel"
            head: "You were outbid"
            figure: "03:41"
            hurry: true
            note: "Every bid adds time"
            priceName: "Next bid"
            cash: "125.4M"
            credits: "12,400"
            haveName: "You have"
            haveCash: "3.86M"
            haveCredits: "1,240"
            ActionButton { width: parent.width; kind: "second"; text: "Bid again" }
        }
    }
}
