import Goalward.Screens
import Goalward.Update
import Goalward.Widgets

Notice {
    required property AppUpdateModal modal

    visible: modal.visible
    text: Texts.of("update-needed")
    hint: Texts.of("update-needed-why")
    action: Texts.of("update-open-store")
    onTapped: modal.onClick()
}
