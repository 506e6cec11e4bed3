import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

Page {
    id: page

    required property FacilitiesOverviewScreenViewModel viewModel

    TopBar {
        id: topBar
        club: Texts.of("facilities")
        Balance { icon.name: "credits"; text: Texts.of("credits"); amount: page.viewModel.credits }
        Balance { icon.name: "cash"; text: Texts.of("cash"); amount: page.viewModel.cash; objectName: "cash" }
    }

    StadiumCard {
        id: stadium
        anchors { top: topBar.bottom; left: parent.left; bottom: parent.bottom; topMargin: Theme.gap; leftMargin: Theme.margin; bottomMargin: Theme.margin }
        width: Math.round((parent.width - 2 * Theme.margin) * 0.36)
        visible: row !== null
        row: page.viewModel.stadium
        free: !page.viewModel.building
        onUpgradeTapped: page.viewModel.upgrade(row)
    }

    ListView {
        id: list
        anchors { top: stadium.top; left: stadium.right; right: parent.right; bottom: parent.bottom; leftMargin: Theme.gap; rightMargin: Theme.margin }
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        bottomMargin: Theme.margin
        model: page.viewModel.rows  // qmllint disable type
        section.property: "facility"
        // Qt 6.4 can't bind the components of a file that has a section delegate, so they name the page all the same.
        section.delegate: Item {
            id: head
            required property string section
            readonly property bool first: section === page.viewModel.rows[0]?.facility  // qmllint disable unqualified
            width: list.width  // qmllint disable unqualified
            height: title.height + (first ? 0 : Theme.gap)
            SectionHead { id: title; anchors.bottom: parent.bottom; width: parent.width; text: head.section }
        }
        delegate: SubFacilityEntry {
            required property SubFacilityRow modelData
            width: ListView.view.width
            row: modelData
            free: !page.viewModel.building  // qmllint disable unqualified
            onUpgradeTapped: page.viewModel.upgrade(row)  // qmllint disable unqualified
        }
    }

    Column {
        anchors { top: topBar.bottom; left: parent.left; right: parent.right; margins: Theme.margin }
        visible: page.viewModel.loading && list.count === 0
        Repeater { model: 6; Waiting { width: parent.width } }
    }
    Notice {
        anchors { top: topBar.bottom; left: parent.left; right: parent.right; margins: Theme.margin }
        visible: page.viewModel.failed && list.count === 0
        failed: true
        text: Texts.of("facilities-not-fetched")
        hint: Texts.of("check-connection")
        action: Texts.of("fetch-again")
        onTapped: page.viewModel.load()
    }
}
