/*
 * Replaces the toast on screen with this one, which closes itself after 1.5 seconds.
 */
#include "ToastModalViewModel.h"

#include "helpers/HelperTexts.h"
#include "log.h"

using namespace std::chrono_literals;

Task<> ToastModalViewModel::OnCreated() {
    if (onScreen.view) navigator.CloseModal(*onScreen.view);
    onScreen.view = &view;
    // Detached, so that creation doesn't wait for the delay.
    WaitAndClose().Detach();
    co_return;
}

Task<> ToastModalViewModel::OnShown(QString message) {
    if (message.isEmpty()) Log.Error("Toast text is null or empty");
    text = HelperStrings::PlainText(message);
    co_return;
}

Task<> ToastModalViewModel::WaitAndClose() {
    co_await loop.Delay(1.5s);
    navigator.CloseModal(view);
}
