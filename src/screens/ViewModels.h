// The bases of all view models. A scope makes one for each view, and the page gets it as its "viewModel":
//
//   class SquadScreenViewModel : public BaseScreenViewModel {
//       Q_OBJECT
//       QML_ELEMENT
//       QML_UNCREATABLE("made by its scope")
//       SHOWN(QString, title)
//
//   public:
//       SquadScreenViewModel(BaseScreenView& view, const ClubState& clubs);
//       Task<> OnShown(SquadScreenParams params);
//
// OnCreated is called once, before the first showing, and OnShown at every showing: that task ends with the showing.
// A view model has those that it needs. Both may take what the view is opened with, as the type that the view model
// wants; a view opened with nothing gets a new one. A view that takes this or that takes a std::variant.
#pragma once

#include "View.h"
#include "shown.h"

#include <QQmlEngine>
#include <any>

class BaseViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ANONYMOUS

public:
    Task<> OnCreated() { co_return; }
    Task<> OnShown() { co_return; }

    // What the view was last opened with. Shown again without anything new, it gets this again.
    const std::any& GetViewModelData() const { return viewModelData; }
    void SetViewModelData(std::any data) { viewModelData = std::move(data); }

    const Reactive<bool>& IsSeen() const { return shownView.IsSeen(); }

protected:
    explicit BaseViewModel(View& view) : shownView(view) {
        view.onClose = [this] { OnClose(); };
    }
    // When the view is covered, left or destroyed.
    virtual void OnClose() {}

private:
    View& shownView;
    std::any viewModelData;
};

class BaseScreenViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

protected:
    explicit BaseScreenViewModel(BaseScreenView& view) : BaseViewModel(view), view(view) {}
    BaseScreenView& view;
};

// A modal is new whenever it is opened, and shown once.
class BaseModalViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

protected:
    explicit BaseModalViewModel(BaseModalView& view) : BaseViewModel(view), view(view) {}
    BaseModalView& view;
};

class BaseTabViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

protected:
    explicit BaseTabViewModel(BaseTabView& tabView) : BaseViewModel(tabView), tabView(tabView) {}
    BaseTabView& tabView;
};
