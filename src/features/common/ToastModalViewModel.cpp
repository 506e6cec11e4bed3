#include "ToastModalViewModel.h"

#include "log.h"

using namespace std::chrono_literals;

Task<> ToastModalViewModel::OnCreated() {
    WaitAndClose().Detach();
    co_return;
}

Task<> ToastModalViewModel::OnShown(std::any data) {
    const auto* given = std::any_cast<QString>(&data);
    if (given && !given->isEmpty())
        text = *given;
    else
        Log.Error("Toast text is null or empty");
    co_return;
}

Task<> ToastModalViewModel::WaitAndClose() {
    co_await loop.Delay(1.5s);
    navigator.CloseModal(view);
}
