import Goalward.Screens
import Goalward.Widgets

// Introduces a page to whoever sees it for the first time.
AskSheet {
    id: root

    property string titleText
    property string descriptionText
    property alias confirmButton: confirm

    question: titleText
    message: descriptionText
    buttons: ActionButton { id: confirm; text: Texts.of("lets-go"); objectName: "close" }
}
