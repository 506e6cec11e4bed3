pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Signings
import Goalward.Widgets

// The scouts' desk. What belongs to both tabs stands at the right end of these.
Page {
    id: page

    required property ScoutingScreenViewModel viewModel

    component PartMark: FacilityMark {
        property var part
        visible: text !== ""
        height: parent.height
        text: part.text ?? ""
        about: part.about ?? ""
        level: part.level ?? 0
        most: part.most ?? 10
    }

    PageTabs { id: strip; tabs: page.viewModel.tabs }
    Row {
        anchors { right: strip.right; top: strip.top }
        height: strip.height - Theme.px(2)
        spacing: Theme.px(24)
        DeadlineBox {
            anchors.verticalCenter: parent.verticalCenter
            title: Texts.of(page.viewModel.ready ? "scouts-are" : "scouts-ready-in")
            remaining: page.viewModel.ready ? Texts.of("scouts-ready") : page.viewModel.timer.digits
            hurry: !page.viewModel.ready && page.viewModel.timer.isLastSeconds
            objectName: "scouts"
        }
        PartMark {
            part: page.viewModel.criteria
            objectName: "scouting-criteria"
            onClicked: page.viewModel.openCriteria()
        }
        PartMark {
            part: page.viewModel.assignment
            objectName: "scouting-assignment"
            onClicked: page.viewModel.openAssignment()
        }
    }
    Item {
        anchors { top: strip.bottom; left: parent.left; right: parent.right; bottom: parent.bottom }
        children: [page.viewModel.tabs.container]
    }
}
