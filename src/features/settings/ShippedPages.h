// Pages that come with the game, for the player's browser and in his language. Links of the settings lead there until
// they have an address.
#pragma once

#include "files.h"
#include "localizer.h"
#include "settings/GlobalSettings.h"

#include <QObject>
#include <QUrl>

class ShippedPages : public QObject {
    Q_OBJECT

public:
    ShippedPages(const DataFolder& folder, GlobalSettingsScriptable& settings, const ILocalizer& texts);
    ~ShippedPages() override;

private:
    Q_INVOKABLE void open(const QUrl& page) const;

    const DataFolder& folder;
    const ILocalizer& texts;
};
