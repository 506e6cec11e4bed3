import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

Notice {
    required property FrontEndErrorModal modal

    visible: modal.visible
    failed: true
    text: modal.errorMessage
    action: modal.closable ? Texts.of("try-again") : ""
    onTapped: modal.close()
}
