/*
 * Keeps one message and one callback; a new message replaces both, and hiding comes before the
 * callback.
 */
#include "FrontEndErrorModal.h"

void FrontEndErrorModal::ShowErrorMessage(const QString& text, std::function<void()> whenClosed) {
    errorMessage = text;
    callback = std::move(whenClosed);
    visible = true;
}

void FrontEndErrorModal::close() {
    Close();
    // It may show the next error.
    if (const auto call = callback) call();
}
