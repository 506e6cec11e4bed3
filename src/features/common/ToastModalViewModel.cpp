#include "ToastModalViewModel.h"

#include "log.h"

using namespace std::chrono_literals;

Task<> ToastModalViewModel::OnCreated() {
    WaitAndClose().Detach();
    co_return;
}

Task<> ToastModalViewModel::OnShown(QString message) {
    if (message.isEmpty()) Log.Error("Toast text is null or empty");
    text = message;
    co_return;
}

Task<> ToastModalViewModel::WaitAndClose() {
    co_await loop.Delay(1.5s);
    navigator.CloseModal(view);
}
