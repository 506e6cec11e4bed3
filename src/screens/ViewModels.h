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
//       Task<> OnShown(std::any data) override;
#pragma once

#include "View.h"
#include "shown.h"

#include <QQmlEngine>
#include <any>

class BaseViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ANONYMOUS

public:
    // At every showing, with what the view was opened with. The task ends with the showing.
    virtual Task<> OnShown(std::any data);

    // What the view was last opened with. Shown again without anything new, it gets this again.
    const std::any& GetViewModelData() const { return viewModelData; }
    void SetViewModelData(std::any data) { viewModelData = std::move(data); }

protected:
    explicit BaseViewModel(View& view);
    // When the view is covered, left or destroyed. Whoever overrides it calls it as well.
    virtual void OnClose();

private:
    friend class UIRegistry;
    virtual Task<> Create(std::any data) = 0;

    View& shownView;
    std::any viewModelData;
};

class BaseScreenViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    // Once, before the first showing.
    virtual Task<> OnCreated();

protected:
    explicit BaseScreenViewModel(BaseScreenView& view) : BaseViewModel(view), view(view) {}
    BaseScreenView& view;

private:
    Task<> Create(std::any) override { return OnCreated(); }
};

// A modal is new whenever it is opened, and shown once.
class BaseModalViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    virtual Task<> OnCreated();

protected:
    explicit BaseModalViewModel(BaseModalView& view) : BaseViewModel(view), view(view) {}
    BaseModalView& view;

private:
    Task<> Create(std::any) override { return OnCreated(); }
};

class BaseTabViewModel : public BaseViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    // Once, with what the tab is opened with first.
    virtual Task<> OnCreated(std::any data);

protected:
    explicit BaseTabViewModel(BaseTabView& tabView) : BaseViewModel(tabView), tabView(tabView) {}
    BaseTabView& tabView;

private:
    Task<> Create(std::any data) override { return OnCreated(std::move(data)); }
};
