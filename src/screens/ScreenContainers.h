// What the containers of pages, modals and tabs share: their pages, their settings, and the rule that nobody can touch
// anything while one of them changes its views.
#pragma once

#include "PageEngine.h"
#include "main_loop.h"

#include <QQmlComponent>
#include <QQuickItem>

class ViewContainer;

// The pages of all views by the names of their ids. Each is loaded at its first use and then kept.
class PreloadedAssetLoader : public TaskOwner {
public:
    explicit PreloadedAssetLoader(PageEngine& engine) : engine(engine) {}
    // The page "Facilities/FacilitiesOverviewScreen" is the QML file of that name in the game's resources. The first
    // page of a name counts.
    void AddObject(const QString& name, const QString& page);
    bool Has(const QString& name) const { return pages.contains(name); }
    // Fails with what is wrong in the page, and reads it anew when it is asked for again.
    Task<QQmlComponent*> LoadAsync(QString name);

private:
    PageEngine& engine;
    QHash<QString, QUrl> pages;
    std::unordered_map<QString, std::unique_ptr<QQmlComponent>> loaded;
};

class ScreenContainers {
public:
    ScreenContainers(MainLoop& loop, PreloadedAssetLoader& assetLoader) : loop(loop), assetLoader(assetLoader) {}

    MainLoop& loop;
    PreloadedAssetLoader& assetLoader;
    bool enableInteractionInTransition = false;
    bool controlInteractionsOfAllContainers = true;  // or only the one that changes its views

    void BlockInput(ViewContainer& container);
    // Input comes back with the end of the last change.
    void RestoreInput(ViewContainer& container);
    // The second half of a double click is meant for the view that the first one has left.
    bool IsEcho(QPointerEvent& press);

    std::vector<ViewContainer*> instances;  // from the lowest to the topmost

private:
    void GiveKeyboard(QQuickItem& item, std::size_t level);

    QPointer<QQuickItem> top;  // the view that had it last, and the place of its container
    std::size_t topLevel = 0;
    bool hasChanged = false;  // since the last press
    quint64 lastPress = 0;
    QPointF lastPlace;
};

// Lays an item over the whole of another one, and keeps it so.
void FillParent(QQuickItem& item, QQuickItem& parent);

// A page that is to fill another item. It has its final size from the first, so that nothing is laid out twice. Fails
// with what is wrong in the page.
std::unique_ptr<QQuickItem> Make(QQmlComponent& page, QVariantMap properties, const QQuickItem& parent);
// Makes it and lays it there.
std::unique_ptr<QQuickItem> Lay(QQmlComponent& page, QVariantMap properties, QQuickItem& parent);

// Keeps every touch from what lies below it.
class Shield : public QQuickItem {
public:
    Shield();

protected:
    void mousePressEvent(QMouseEvent* event) override { event->accept(); }
    void wheelEvent(QWheelEvent* event) override { event->accept(); }
};
