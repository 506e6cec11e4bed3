#include "CustomModalViewModel.h"

#include "log.h"

Task<> CustomModalViewModel::OnShown(std::any data) {
    const auto* params = std::any_cast<CustomModalParams>(&data);
    if (!params) {
        Log.Error("Invalid params");
        co_return;
    }
    const auto either = [this](const QString& text, const char* otherwise) {
        return text.isEmpty() ? texts.LocalizeAsync(otherwise) : text;
    };
    title = either(params->Title, "confirm");
    message = either(params->Message, "are-you-sure");
    confirmText = either(params->ConfirmButtonText, "ok");
    cancelText = params->CancelButtonText;
    onConfirm = params->OnConfirm;
}

void CustomModalViewModel::confirm() {
    // A second tap, while the modal goes, confirms nothing more.
    if (const auto confirmed = std::exchange(onConfirm, nullptr)) confirmed();
    cancel();
}
