// One story of the paper.
#pragma once

#include "inbox/NewsFeedState.h"
#include "localizer.h"
#include "shown.h"

#include <QQmlEngine>

class NewsFeedMessageRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the news")
    SHOWN(QString, title)
    SHOWN(QString, text)
    SHOWN(QString, age)
    SHOWN(QString, icon)

public:
    // The moment is the one for which the whole paper tells its ages.
    NewsFeedMessageRow(std::shared_ptr<NewsFeedMessage> subject, const Reactive<Moment>& now, ILocalizer& texts);

    const std::shared_ptr<NewsFeedMessage> subject;
};
