// Opens any view of the game by its name, without anything that it would be opened with.
#pragma once

#include "Navigator.h"
#include "SheetContainer.h"
#include "ViewModels.h"

class DebugSpawnBar : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QStringList, availableScreens)
    SHOWN(QStringList, availableModals)
    SHOWN(QStringList, availableTabs)
    SHOWN(bool, hasTab)
    Q_PROPERTY(QQuickItem* container READ Container CONSTANT)

public:
    DebugSpawnBar(BaseScreenView& view, Navigator& navigator, const PreloadedAssetLoader& pages);

    Q_INVOKABLE void showDebugScreen(const QString& name);
    Q_INVOKABLE void showDebugModal(const QString& name);
    Q_INVOKABLE void showDebugTab(const QString& name);
    Q_INVOKABLE void closeTab();

    QQuickItem* Container() { return &sheetContainer; }

private:
    Navigator& navigator;
    SheetContainer sheetContainer;
};

// A screen on which testers try something out, with the bar below it.
class TestBenchViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(DebugSpawnBar, bar)

protected:
    TestBenchViewModel(BaseScreenView& view, DebugSpawnBar& bar) : BaseScreenViewModel(view), bar(bar) {}

private:
    DebugSpawnBar& bar;
};
