#include "ConfirmationModalViewModel.h"

#include "GivenText.h"

Task<> ConfirmationModalViewModel::OnShown(ConfirmationModalParams given) {
    params = std::move(given);
    WriteGiven(title, params.titleText, texts, "confirm");
    WriteGiven(message, params.confirmationMessage, texts, "are-you-sure");
    co_return;
}

// What is called may close the modal, and with it this object's parameters.
void ConfirmationModalViewModel::confirm() {
    if (const auto confirmed = params.onConfirm) confirmed();
}

void ConfirmationModalViewModel::cancel() {
    if (const auto cancelled = params.onCancel)
        cancelled();
    else
        navigator.CloseModal(view);
}
