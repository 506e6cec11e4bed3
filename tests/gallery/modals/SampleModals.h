// The common modals, opened by a game of their own that has no server.
#pragma once

#include "GameServerSettings.h"
#include "economy/EconomyRepository.h"
#include "registration.h"

#include <QTemporaryDir>

// A shop that always has its packs and takes a second for each purchase.
class SampleShop : public IEconomyRepository, public TaskOwner {
public:
    SampleShop(EconomyState& state, MainLoop& loop);
    Task<QString> BuyProduct(QString, QString) override;
    Task<> Refresh() override { co_return; }
    Task<> RefreshStore() override { co_return; }
    Task<> RefreshWallet() override { co_return; }

private:
    MainLoop& loop;
};

class SampleModals : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

public:
    ~SampleModals() override;
    Q_INVOKABLE void ask();
    Q_INVOKABLE void fail();
    Q_INVOKABLE void lack(int currency, int cost);
    Q_INVOKABLE void toast();

private:
    void componentComplete() override;

    QTemporaryDir folder;
    DataFolder data{folder.path()};
    GameServerSettings nowhere;
    MainLoop loop;
    std::shared_ptr<Scope> root = Scope::Root();
    std::unique_ptr<Canvas> canvas;
    FrameSource frames{loop};
};
