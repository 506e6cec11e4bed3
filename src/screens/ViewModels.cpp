/*
 * Ties a view model to its view, whose Close calls OnClose.
 */
#include "ViewModels.h"

BaseViewModel::BaseViewModel(View& view) : shownView(view) {
    view.onClose = [this] { OnClose(); };
}

void BaseViewModel::OnClose() { shownView.Disposables.Clear(); }
