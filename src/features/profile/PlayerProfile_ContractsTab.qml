import QtQuick
import Goalward.Cards
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: page

    required property PlayerProfile_ContractsTabViewModel viewModel
    readonly property TransfersBoostComponent renewal: viewModel.sale.ways[0] ?? null

    visible: viewModel.ready

    ContractTerms {
        anchors {
            left: parent.left
            right: deal.left
            rightMargin: Theme.px(28)
            top: parent.top
            bottom: parent.bottom
        }
        salary: page.viewModel.salary
        length: page.viewModel.length
        value: page.viewModel.value
    }
    DealBlock {
        id: deal
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: Theme.px(300)
        icon: "contract"
        head: Texts.of(page.renewal ? "player-profile-signed-until" : "contract")
        figure: page.viewModel.end
        note: page.renewal ? page.renewal.description : Texts.of("player-profile-transfers-expired-hint")
        ActionButton {
            objectName: "extend"
            visible: page.renewal !== null
            width: parent.width
            kind: "second"
            icon.name: "contract"
            text: page.renewal?.action ?? ""
            enabled: page.renewal?.interactable ?? false
            busy: page.viewModel.sale.busy
            onClicked: page.renewal.click()
        }
    }
}
