pragma Singleton
import QtQml
import Goalward.Screens

// Texts in the player's language, which follow it at once: Texts.of("finances-level", {Number: 3})
QtObject {
    function of(key: string, named: var): string {
        return key && Language.code ? Language.text(key, named ?? {}) : ""
    }
}
