import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

Page {
    id: page

    required property FacilitiesOverviewScreenViewModel viewModel

    TopBar {
        id: head
        club: Texts.of("facilities")
        Balance { icon.name: "credits"; text: Texts.of("credits"); amount: page.viewModel.credits }
        Balance { icon.name: "cash"; text: Texts.of("cash"); amount: page.viewModel.cash; objectName: "cash" }
    }

    TabStrip {
        id: tabs
        anchors { top: head.bottom; left: parent.left; right: parent.right; topMargin: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        visible: count > 0
        Repeater {
            model: page.viewModel.facilityNames
            Tab { required property string modelData; text: modelData }
        }
        onCurrentIndexChanged: page.viewModel.select(Math.max(0, currentIndex))
    }

    ListView {
        id: list
        anchors { top: tabs.bottom; left: tabs.left; right: tabs.right; bottom: parent.bottom; topMargin: Theme.px(8) }
        clip: true
        model: page.viewModel.rows
        delegate: SubFacilityEntry {
            required property SubFacilityRow modelData
            width: list.width
            row: modelData
            onUpgradeTapped: page.viewModel.upgrade(modelData)
        }
    }

    Column {
        anchors { top: tabs.top; left: tabs.left; right: tabs.right }
        visible: page.viewModel.loading && list.count === 0
        Repeater { model: 6; Waiting { width: parent.width } }
    }
    Notice {
        anchors { top: tabs.top; left: tabs.left; right: tabs.right }
        visible: page.viewModel.failed && list.count === 0
        failed: true
        text: Texts.of("facilities-not-fetched")
        hint: Texts.of("check-connection")
        action: Texts.of("fetch-again")
        onTapped: page.viewModel.load()
    }
}
