pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// What can be done with a player, and lines and figures about him.
Page {
    Row {
        id: deals
        x: Theme.margin
        y: Theme.gap
        width: parent.width - 2 * x
        height: Theme.px(Theme.snug ? 236 : 330)
        spacing: Theme.gap
        readonly property real cell: (width - 3 * spacing) / 4
        DealCard {
            width: deals.cell
            height: parent.height
            tone: "spot"
            icon: "gavel"
            name: "Auction"
            figure: "125.4M"
            unit: "at least"
            about: "Every manager can bid for him until tomorrow, 19:30."
            action: "Put up for auction"
        }
        DealCard {
            width: deals.cell
            height: parent.height
            icon: "cash"
            name: "Sell at once"
            figure: "0"
            unit: "cash"
            about: "His contract runs out today."
            action: "Sell"
            open: false
        }
        DealCard {
            width: deals.cell
            height: parent.height
            icon: "contract"
            name: "New contract for the longest name"
            figure: "350"
            unit: "days"
            about: "He stays."
            action: "Sign"
            busy: true
        }
        PlayerPoster {
            width: deals.cell
            height: parent.height
            text: Sample.players[1].name
            about: "Man of the match"
            picture { rating: 100; figure: "10.0"; place: "DMC"; pattern: "sash" }
        }
    }
    Row {
        id: lines
        anchors { left: deals.left; right: deals.right; top: deals.bottom; topMargin: Theme.gap }
        spacing: Theme.px(28)
        readonly property real cell: (width - 2 * spacing) / 3
        Column {
            width: lines.cell
            BidRow {
                width: parent.width
                first: true
                club: Sample.clubs[5]
                manager: "Bartholomäus Oosterveen-Fenstermacher"
                status: "Leads"
                cash: "125.4M"
                credits: "12,400"
            }
            BidRow { width: parent.width; mine: true; club: Sample.clubs[0]; manager: "You"; cash: "99.9M" }
            BidRow { width: parent.width; club: Sample.clubs[6]; manager: "Bo"; cash: "0" }
        }
        Column {
            width: lines.cell
            StatusStrip { width: parent.width; name: "Condition"; value: "0%"; care: 2; action: "Restore" }
            StatusStrip { width: parent.width; name: "Morale"; value: "Excellent"; share: 1 }
            StatusStrip {
                width: parent.width
                name: "Compound fracture of the left ankle"
                value: "125 d 4 h"
                care: 2
                share: 0.96
                action: "Treat"
                icon: "aid"
            }
            StatusStrip { width: parent.width; name: "Ban"; value: "None"; last: true }
        }
        LineChart {
            width: lines.cell
            height: Theme.px(250)
            labels: ["Aug", "Sep", "Oct", "Nov", "Dec"]
            series: [{ name: "Rating", values: [45, 47, null, 88, 100] },
                { name: "Potential", values: [90, 90, 95, 95, 100] }]
        }
    }
}
