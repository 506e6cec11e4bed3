/*
 * Shows the caller's texts, with default keys handed along for each, and passes the player's
 * decision back through the caller's callbacks.
 */
#include "SecureActionModalViewModel.h"

#include "GivenText.h"

Task<> SecureActionModalViewModel::OnShown(SecureActionModalParams given) {
    params = std::move(given);
    WriteGiven(title, params.titleText, texts, "are-you-sure");
    WriteGiven(message, params.message, texts, "this-cannot-be-undone");
    WriteGiven(confirmText, params.confirmButtonText, texts, "hold-to-confirm");
    WriteGiven(cancelText, params.cancelButtonText, texts, "cancel");
    WriteGiven(tooltip, params.holdToConfirmTooltip, texts, "hold-until-full");
    co_return;
}

void SecureActionModalViewModel::confirm() {
    // Calls a copy, which stays valid even if the callback replaces `params`.
    if (const auto confirmed = params.onConfirm) confirmed();
}

void SecureActionModalViewModel::cancel() {
    // A caller with its own onCancel has to close the modal itself.
    if (const auto cancelled = params.onCancel)
        cancelled();
    else
        navigator.CloseModal(view);
}
