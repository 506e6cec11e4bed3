// The auction that can't wait, on the cover of its page.
#pragma once

#include "AuctionRow.h"

class AuctionCover : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a table of auctions")
    SHOWN(QVariantMap, player)  // for a PlayerCover, like the rest
    SHOWN(QString, head)
    SHOWN(QString, figure)
    SHOWN(bool, hurry)
    SHOWN(QVariantMap, rival)
    SHOWN(QString, cash)
    SHOWN(QString, gold)
    SHOWN(QStringList, actions)
    SHOWN(QString, claimText)
    SHOWN(bool, busy)

public:
    AuctionCover(Looks& looks, const AuctionCellServices& services) : looks(looks), services(services) {}
    ~AuctionCover() {
        if (row) row->Exit();
    }

    // Whichever of these is the most urgent, from now on.
    void Choose(std::vector<std::shared_ptr<AuctionRow>> among);
    const std::shared_ptr<AuctionRow>& Shown() const { return row; }
    Q_INVOKABLE void press(const QString& action);

signals:
    void bidCame();

private:
    void Show(std::shared_ptr<AuctionRow> next);
    QString Head(const AuctionRow& of) const;
    QString Figure(const AuctionRow& of) const;

    Looks& looks;
    const AuctionCellServices& services;
    Reactive<std::shared_ptr<AuctionRow>> urgent;
    std::shared_ptr<AuctionRow> row;
    Subscription choice;
    double since = 0;  // when it came here
};
