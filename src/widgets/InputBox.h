// A question for one text, such as a new name for the club, that takes only what its owner finds good.
#pragma once

#include "events.h"
#include "shown.h"

#include <QtQml>

// A view model holds one, says what it accepts and listens to OnSave; its page shows it with an InputBoxSheet.
class InputBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("held by a view model")
    SHOWN(bool, isShown)
    SHOWN(QString, text)
    SHOWN(QString, errorKey)  // of the text that says what is wrong

public:
    // Gives the key of the text that says what is wrong, or nothing.
    std::function<QString(const QString& text)> validate;
    Events<const QString&> OnSave;

    void Show();
    void ShowWithText(const QString& start);
    void ShowError(const QString& key) { errorKey = key; }
    void HideError() { errorKey = QString(); }
    QString GetInputText() const { return text; }
    Q_INVOKABLE void hide() { isShown = false; }
    Q_INVOKABLE void save();
};
