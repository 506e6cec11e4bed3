pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Inbox
import Goalward.Screens
import Goalward.Widgets

// The assistant manager's notes. She stands beside them, and what may not wait is pinned on white.
Page {
    id: page

    required property AssistantManagerScreenViewModel viewModel

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            art: [
                SideTabs {
                    id: filters
                    start: Theme.px(Theme.snug ? 0 : 14)
                    tabs: ["all-messages", "squad", "transfers", "facilities"].map(key => Texts.of(key))
                    counts: page.viewModel.unread
                    current: page.viewModel.filter
                    onPicked: index => page.viewModel.choose(index)
                },
                Assistant {
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                    width: Math.min(parent.width - Theme.px(24),
                        parent.height - filters.start - 4 * Theme.touchPx(60) - Theme.px(10))
                    height: width
                }
            ]
        }
        ListView {
            id: list
            anchors {
                left: cover.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            bottomMargin: Theme.gap
            clip: true
            model: page.viewModel.messages
            spacing: Theme.px(8)
            delegate: MessageRow {
                required property AssistantManagerMessageRow item
                required property int index
                width: list.width
                icon.name: item.icon
                face: item.face
                text: item.title
                note: item.text
                age: item.age
                level: item.level
                leads: item.leads
                objectName: "message-" + index
                onClicked: page.viewModel.open(item)
            }
            T.ScrollBar.vertical: ScrollMark {}
            Connections {
                target: page.viewModel
                function onOpened() { list.positionViewAtBeginning() }
                function onFilterChanged() { list.positionViewAtBeginning() }
            }
        }
        FetchedArea {
            id: fetched
            anchors { left: list.left; right: list.right; top: parent.top; bottom: parent.bottom }
            fetching: page.viewModel.fetching
            empty: list.count === 0
            plain: true
            text: Texts.of("inbox-not-fetched")
        }
        Missing {
            anchors.fill: fetched
            plain: true
            icon: ""
            empty: list.count || fetched.visible
                ? ""
                : Texts.of(page.viewModel.filter ? "inbox-part-empty" : "inbox-empty")
            hint: Texts.of("inbox-empty-hint")
        }
    }
}
