#include "CustomModalViewModel.h"

#include "GivenText.h"

CustomModalViewModel::CustomModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
    : BaseModalViewModel(view), navigator(navigator), texts(texts) {}

Task<> CustomModalViewModel::OnShown(CustomModalParams params) {
    WriteGiven(title, params.Title, texts, "confirm");
    // Some callers break their lines as in a web page. Nothing else of one is wanted: names stand in these texts.
    WriteGiven(message, QString(params.Message).replace("<br>", "\n"), texts, "are-you-sure");
    WriteGiven(confirmText, params.ConfirmButtonText, texts, "ok");
    cancelText = params.CancelButtonText;
    icon = params.Icon;
    isFinal = params.IsFinal;
    onConfirm = params.OnConfirm;
    co_return;
}

Task<> CustomModalViewModel::Confirm() {
    // A second tap while the modal goes confirms nothing more.
    if (const auto confirmed = std::exchange(onConfirm, nullptr)) confirmed();
    navigator.CloseModal(view);
    co_return;
}
