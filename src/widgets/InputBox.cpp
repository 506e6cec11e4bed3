#include "InputBox.h"

#include "log.h"

void InputBox::Show() {
    HideError();
    isShown = true;
}

void InputBox::ShowWithText(const QString& start) {
    text = start;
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
