// A message in the assistant manager's inbox, as it stands now.
#pragma once

#include "Looks.h"
#include "inbox/AssistantManagerState.h"

class AssistantManagerMessageRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the inbox")
    SHOWN(QString, title)
    SHOWN(QString, text)
    SHOWN(QString, age)
    SHOWN(QString, icon)
    SHOWN(QVariant, face)  // of the player it is about, if any
    SHOWN(int, level)      // of the referee's card on a pinned one: 1 yellow, 2 red
    SHOWN(bool, leads)

public:
    // The moment is the one for which the whole list tells its ages.
    AssistantManagerMessageRow(std::shared_ptr<AssistantManagerMessage> subject, const Reactive<Moment>& now,
                               Looks& looks, ILocalizer& texts);

    const std::shared_ptr<AssistantManagerMessage> subject;
};
