#include "ToastModalViewModel.h"

Task<> ToastModalViewModel::OnShown(std::any data) {
    if (const auto* text = std::any_cast<QString>(&data)) message = *text;
    GoAway().Detach(view.showingTasks);
    co_return;
}

Task<> ToastModalViewModel::GoAway() {
    co_await loop.Delay(std::chrono::seconds(3));
    navigator.CloseSpecificModal(view.ViewID());
}
