/*
 * Points links of the settings to pages inside the game and opens those by copying them to the
 * data folder first.
 */
#include "ShippedPages.h"

#include "log.h"

#include <QDesktopServices>

ShippedPages::ShippedPages(const DataFolder& folder, GlobalSettingsScriptable& settings, const ILocalizer& texts)
    : folder(folder), texts(texts) {
    static const QString nowhere = "https://goalward.example/";
    // A link ending in "terms" becomes the page "terms.html" among the resources; one that leads
    // elsewhere is left alone.
    for (auto* link : {&settings.termsOfUseLink, &settings.privacyPolicyLink, &settings.communityLink})
        if (link->startsWith(nowhere)) *link = link->replace(nowhere, "qrc:/pages/") + ".html";
    QDesktopServices::setUrlHandler("qrc", this, "open");
}

// The handler is registered for the whole application, and Qt must not call it on an object that
// is gone.
ShippedPages::~ShippedPages() { QDesktopServices::unsetUrlHandler("qrc"); }

// A browser can't look into the game.
void ShippedPages::open(const QUrl& page) const {
    try {
        const QString copy = folder.File("pages/" + page.fileName());
        const QString translated = ":/pages/" + texts.SelectedLocale() + '/' + page.fileName();
        // Takes the page in the player's language if there is one, otherwise the one the link
        // names. The copy is written anew each time, so it follows a change of language.
        ReplaceFile(copy, ReadFile(QFile::exists(translated) ? translated : ":" + page.path()));
        QDesktopServices::openUrl(QUrl::fromLocalFile(copy));
    } catch (const FileError& error) {
        Log.Error(QString("A page can't be opened: %1").arg(error.what()));
    }
}
