#include "InputBox.h"

#include "log.h"

void InputBox::Show() {
    HideError();
    isShown = true;
}

void InputBox::ShowWithText(const QString& start) {
    // Where a name is written from right to left, a text says so with marks that no name may hold.
    text = QString(start).remove(QChar(0x2068)).remove(QChar(0x2069));
    Show();
}

void InputBox::save() {
    if (!validate) return Log.Error("Validation is not setup!");
    errorKey = validate(text);
    if (!errorKey.value().isEmpty()) return;
    const QString entered = text;
    hide();
    OnSave.Raise(entered);
}
