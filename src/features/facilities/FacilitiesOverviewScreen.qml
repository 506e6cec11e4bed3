import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

Page {
    id: page

    required property FacilitiesOverviewScreenViewModel viewModel
    readonly property SubFacilityRow site: viewModel.building

    title: viewModel.open?.name ?? ""

    Item {
        id: body
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        visible: page.viewModel.facilities.length > 0

        Grounds { id: grounds; anchors.fill: parent; visible: page.viewModel.open === null; viewModel: page.viewModel }
        FacilityView { anchors.fill: parent; visible: page.viewModel.open !== null; viewModel: page.viewModel }
        SiteBoard {
            anchors { right: parent.right; rightMargin: Theme.px(28) }
            visible: page.viewModel.growing  // nobody can choose among what is fully built
            part: page.site
                ? Texts.of("facility-next-level", {facility: page.site.name, level: Math.floor(page.site.level) + 1})
                : ""
            remaining: page.site?.left ?? ""
            share: page.site ? page.site.level % 1 : 0
            price: page.site?.gold ?? ""
            saving: page.viewModel.saving
            busy: page.viewModel.hurrying
            onAdvertTapped: page.viewModel.watchAdvert()
            onFinishTapped: page.viewModel.finish()
        }
    }
    WaitingGrounds {
        anchors.fill: body
        visible: !body.visible && page.viewModel.fetching.loading
        earth: grounds.earth
    }
    FetchedArea {
        anchors.fill: body
        fetching: page.viewModel.fetching
        empty: !body.visible
        rows: 0
        text: Texts.of("facilities-not-fetched")
    }
}
