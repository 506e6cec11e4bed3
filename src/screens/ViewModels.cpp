#include "ViewModels.h"

BaseViewModel::BaseViewModel(View& view) : shownView(view) {
    view.onClose = [this] { OnClose(); };
}

Task<> BaseViewModel::OnShown(std::any) { co_return; }

void BaseViewModel::OnClose() { shownView.Disposables.Clear(); }

Task<> BaseScreenViewModel::OnCreated() { co_return; }

Task<> BaseModalViewModel::OnCreated() { co_return; }

Task<> BaseTabViewModel::OnCreated(std::any) { co_return; }
