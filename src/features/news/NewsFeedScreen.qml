import QtQuick
import QtQuick.Templates as T
import Goalward.News
import Goalward.Screens
import Goalward.Widgets

// qmllint disable unqualified

// The evening paper: the newest story in the largest type, the others below it in columns.
Page {
    id: page

    required property NewsFeedScreenViewModel viewModel
    readonly property NewsFeedMessageRow lead: viewModel.lead

    TabStrip {
        id: strip
        anchors {
            top: parent.top
            left: parent.left
            right: parent.right
            topMargin: Theme.px(8)
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }
        currentIndex: page.viewModel.filter
        Repeater {
            model: ["all-news", "transfers", "competitions", "players", "facilities"]
            Tab {
                required property string modelData
                required property int index
                text: Texts.of(modelData)
                objectName: modelData
                onClicked: page.viewModel.filter = index
            }
        }
    }
    Item {
        anchors {
            top: strip.bottom
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.gap
            leftMargin: Theme.margin
            rightMargin: Theme.margin
        }

        GridView {
            id: paper
            readonly property int gutter: Theme.px(28)
            anchors { fill: parent; rightMargin: -gutter; bottomMargin: -Theme.gap }
            visible: page.lead !== null
            clip: true
            cellWidth: Math.floor(width / 3)
            cellHeight: Theme.px(Theme.snug ? 136 : 156)
            model: page.viewModel.stories
            header: Item {
                id: top
                // alone it has the whole page
                readonly property int wrapping: paper.count > 0 ? Text.NoWrap : Text.Wrap
                width: paper.width
                height: paper.count > 0 ? Theme.px(Theme.snug ? 138 : 176) + Theme.gap : paper.height
                Card {
                    width: parent.width - paper.gutter
                    height: parent.height - Theme.gap
                    tone: "spot"
                    live: true
                    text: page.lead?.title ?? ""
                    objectName: "lead"
                    onClicked: page.viewModel.open(page.lead)
                    Column {
                        id: words
                        anchors {
                            left: parent.left
                            right: parent.right
                            margins: Theme.px(28)
                            verticalCenter: parent.verticalCenter
                        }
                        Label {
                            width: parent.width
                            text: page.lead?.title ?? ""
                            font: Theme.poster
                            minimumPixelSize: Theme.heading.pixelSize
                            color: Theme.second
                            wrapMode: top.wrapping
                            lineHeight: 0.9
                        }
                        Row {
                            spacing: Theme.px(14)
                            Label {
                                width: Math.min(implicitWidth, words.width - when.width - parent.spacing)
                                text: page.lead?.text ?? ""
                                font: Theme.lead
                                color: Theme.spotInk
                                wrapMode: top.wrapping
                            }
                            Label { id: when; text: page.lead?.age ?? ""; font: Theme.lead; color: Theme.second }
                        }
                    }
                }
            }
            delegate: ThornvaleButton {
                id: story
                required property NewsFeedMessageRow item
                required property int index
                width: paper.cellWidth - paper.gutter
                height: paper.cellHeight
                text: item.title
                objectName: "story-" + index
                onClicked: page.viewModel.open(item)
                contentItem: Item {
                    Rectangle { width: parent.width; height: Theme.px(story.index < 3 ? 4 : 1); color: Theme.ink }
                    Column {
                        y: Theme.px(10)
                        width: parent.width
                        Row {
                            spacing: Theme.px(8)
                            Icon {
                                name: story.item.icon
                                size: Theme.px(16)
                                color: Theme.spotText
                                anchors.verticalCenter: parent.verticalCenter
                            }
                            Label { text: story.item.age; font: Theme.small; color: Theme.inkSoft }
                        }
                        Label {
                            width: parent.width
                            text: story.item.title
                            font: Theme.figure
                            wrapMode: Text.Wrap
                            maximumLineCount: 2
                            lineHeight: 0.95
                        }
                        Label {
                            width: parent.width
                            text: story.item.text
                            font: Theme.small
                            wrapMode: Text.Wrap
                            maximumLineCount: 2
                            color: Theme.inkSoft
                        }
                    }
                }
            }
            T.ScrollBar.vertical: ScrollMark {}
            Connections {
                target: page.viewModel
                function onOpened() { paper.positionViewAtBeginning() }
                function onFilterChanged() { paper.positionViewAtBeginning() }
            }
        }
        FetchedArea {
            id: fetched
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: page.lead === null
            text: Texts.of("news-not-fetched")
        }
        Missing {
            readonly property string which: page.viewModel.filter ? "news-section" : "news"
            anchors.fill: parent
            visible: page.lead === null && !fetched.visible
            loading: page.viewModel.loading
            icon: "news"
            failed: page.viewModel.unnamed ? Texts.of("news-not-fetched") : ""
            empty: Texts.of(`${which}-empty`)
            hint: Texts.of(`${which}-empty-hint`)
            action: page.viewModel.filter ? Texts.of("news-read-all") : ""
            onTapped: failed ? page.viewModel.askAgain() : page.viewModel.filter = 0
        }
    }
}
