/*
 * Joins the pages to the game's texts, sounds and keyboard state. Both create functions draw on
 * the PageEngine that asks, while Keyboard watches the whole application: its event filter sets
 * the flag that Reveal reads when the focus moves.
 */
#include "PageEngine.h"

#include <QGuiApplication>
#include <QQuickItem>

Language::Language(ILocalizer& localizer)
    : localizer(localizer), listening(localizer.OnSelectedLocale([this](const QString&) { emit changed(); })) {}

Language* Language::create(QQmlEngine* engine, QJSEngine*) {
    // The cast is unchecked, so the engine must be a PageEngine.
    return new Language(static_cast<PageEngine*>(engine)->localizer);
}

Sounds* Sounds::create(QQmlEngine* engine, QJSEngine*) { return new Sounds(*static_cast<PageEngine*>(engine)); }

QString Language::text(const QString& key, const QVariantMap& named) const {
    TextArguments arguments;
    for (auto value = named.begin(); value != named.end(); ++value) arguments.Set(value.key(), *value);
    return localizer.LocalizeAsync(key, arguments);
}

Keyboard::Keyboard() {
    qGuiApp->installEventFilter(this);
    connect(qGuiApp, &QGuiApplication::focusObjectChanged, this, &Keyboard::Reveal);
}

bool Keyboard::eventFilter(QObject*, QEvent* event) {
    const auto type = event->type();
    const bool isTouch = type == QEvent::MouseButtonPress || type == QEvent::TouchBegin;
    // The way back is a key on phones, too.
    const bool isKey = type == QEvent::KeyPress && static_cast<QKeyEvent*>(event)->key() != Qt::Key_Back;
    // Signals only a change, however often the filter sees the same press.
    if ((isTouch && used) || (isKey && !used)) {
        used = isKey;
        emit usedChanged();
    }
    // True would keep the event from its receiver.
    return false;
}

void Keyboard::Reveal(QObject* focus) const {
    const auto* const item = used ? qobject_cast<QQuickItem*>(focus) : nullptr;
    for (auto* list = item ? item->parentItem() : nullptr; list; list = list->parentItem()) {
        if (!list->inherits("QQuickFlickable") || !list->property("interactive").toBool()) continue;
        // Mapped anew for each list, since scrolling an inner one moves the item within the outer.
        const auto place = item->mapRectToItem(list, item->boundingRect());
        const auto scroll = [list](const char* content, double from, double to, double room) {
            // With room 400, an item from 350 to 450 scrolls by 50; one from 30 to 500 by just 30,
            // which keeps its start in view.
            const double way = from < 0 ? from : std::max(0.0, std::min(from, to - room));
            if (way != 0) list->setProperty(content, list->property(content).toDouble() + way);
        };
        scroll("contentX", place.left(), place.right(), list->width());
        scroll("contentY", place.top(), place.bottom(), list->height());
    }
}
