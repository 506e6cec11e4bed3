#include "CustomModalViewModel.h"

CustomModalViewModel::CustomModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
    : BaseModalViewModel(view), navigator(navigator), texts(texts) {}

Task<> CustomModalViewModel::OnShown(CustomModalParams params) {
    const auto write = [this](ShownValue<QString>& text, const QString& given, const char* otherwise) {
        text.setBinding([this, given, otherwise] { return given.isEmpty() ? texts.LocalizeAsync(otherwise) : given; });
    };
    write(title, params.Title, "confirm");
    // Some callers break their lines as in a web page. Nothing else of one is wanted: names stand in these texts.
    write(message, QString(params.Message).replace("<br>", "\n"), "are-you-sure");
    write(confirmText, params.ConfirmButtonText, "ok");
    cancelText = params.CancelButtonText;
    onConfirm = params.OnConfirm;
    co_return;
}

Task<> CustomModalViewModel::Confirm() {
    // A second tap while the modal goes confirms nothing more.
    if (const auto confirmed = std::exchange(onConfirm, nullptr)) confirmed();
    navigator.CloseModal(view);
    co_return;
}
