// The console's tools: pages of buttons in named categories.
#pragma once

#include "Rows.h"
#include "TickButton.h"

class TSIDCPageCategory : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its page")
    SHOWN(QString, title)
    SHOWN(bool, open)
    SHOWN_ROWS(TickButton, buttons)
};

class TSIDCPage : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its window")
    SHOWN_ROWS(TSIDCPageCategory, categories)  // in the order of their first buttons

public:
    using Action = std::function<void()>;
    using Made = std::shared_ptr<TickButton>;

    explicit TSIDCPage(MainLoop& loop) : loop(loop) {}

    // At the end of its category, which is made when it is new.
    Made AddTickButton(TickButton::Variant variant, const QString& text, int tickSpeedMax, const QString& categoryName,
                       bool useInput = false);
    // The first one that says so, or nothing.
    Made TryGetButtonWithLabel(const QString& label) const;
    // Categories go with their last button.
    void Remove(const std::vector<Made>& buttons);
    void RemoveAllButtons() { categories.Clear(); }

private:
    MainLoop& loop;
};

class TSIDCMiscWindow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the console")
    SHOWN(bool, shown)
    SHOWN_ROWS(TSIDCPage, pages)

public:
    explicit TSIDCMiscWindow(MainLoop& loop) : loop(loop) {}

    std::shared_ptr<TSIDCPage> GetOrAddPage() { return pages.IsEmpty() ? AddPage() : *pages.begin(); }
    std::shared_ptr<TSIDCPage> AddPage();
    void RemovePage(int index);
    Q_INVOKABLE void toggle() { shown = !shown; }

private:
    MainLoop& loop;
};
