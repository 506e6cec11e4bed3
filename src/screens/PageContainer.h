// Full screens, of which one is seen.
#pragma once

#include "StackContainer.h"

#include <QPointer>

class PageContainer : public StackContainer<BaseScreenView> {
public:
    explicit PageContainer(ScreenContainers& containers) : StackContainer(containers, "Page") {}

    // Makes a page and puts it on top. One that isn't stacked goes when the next one has entered. Without an id it gets
    // a new one; an older page of the same id gives way.
    Task<> Push(QString resourceKey, bool stack = true, QString pageId = {}, OnLoad onLoad = {});
    // Brings a page of the stack to its top. The visible one stays where it is, and nobody leaves.
    Task<> PushExisting(BaseScreenView* page, QString pageId);

    QQuickItem* TopItem() const override { return Top() ? Top()->Item() : nullptr; }

private:
    Task<> Enter(BaseScreenView* page, QString pageId, bool stack, Transition* transition);
    void Arrange() override;

    QPointer<BaseScreenView> passing;  // the page on top, if it isn't stacked
};
