pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Events
import Goalward.Screens
import Goalward.Widgets

// The timed events, as tickets to take part.
Page {
    id: page

    required property EventsScreenViewModel viewModel
    readonly property int count: viewModel.boxes.length

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Column {
            id: tickets
            anchors.fill: parent
            spacing: Theme.gap
            Repeater {
                model: page.viewModel.boxes
                EventTicket {
                    required property FeaturedEventBox modelData
                    required property int index
                    width: tickets.width
                    height: (tickets.height + tickets.spacing) / Math.max(1, page.count) - tickets.spacing
                    objectName: "event-" + index
                    main: index === 0
                    title: modelData.title
                    icon: modelData.icon
                    rewards: modelData.rewards
                    remaining: modelData.remaining
                    place: modelData.place
                    torn: modelData.joined
                    join: modelData.join
                    view: modelData.look
                    claim: modelData.claim
                    busy: modelData.busy
                    onJoined: page.viewModel.join(modelData)
                    onViewed: page.viewModel.look(modelData)
                    onClaimed: page.viewModel.claim(modelData)
                }
            }
        }
        Missing {
            anchors.fill: parent
            visible: page.count === 0 && !area.visible
            icon: "ticket"
            empty: Texts.of("events-none")
            hint: Texts.of("events-none-hint")
            action: Texts.of("fetch-again")
            onTapped: page.viewModel.fetching.again()
        }
        FetchedArea {
            id: area
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: page.count === 0
            text: Texts.of("events-not-fetched")
        }
    }
}
