// Pages that come with the game, for the player's browser: settings name them as "qrc:/pages/terms.html" until there is
// an address for them.
#pragma once

#include "files.h"

#include <QObject>
#include <QUrl>

class ShippedPages : public QObject {
    Q_OBJECT

public:
    explicit ShippedPages(const DataFolder& folder);
    ~ShippedPages() override;

private:
    Q_INVOKABLE void open(const QUrl& page) const;

    const DataFolder& folder;
};
