// Puts a data pack in place, while the player reads how it goes.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "datapacks/IDataPackRepository.h"
#include "localizer.h"
#include "main_loop.h"
#include "settings/GlobalSettings.h"

class DataPackChoice : public TaskOwner {
public:
    DataPackChoice(IDataPackRepository& repository, Navigator& navigator, ILocalizer& texts,
                   IAnalyticsHandler& analytics, GlobalSettingsScriptable& settings, MainLoop& loop)
        : repository(repository),
          navigator(navigator),
          texts(texts),
          analytics(analytics),
          settings(settings),
          loop(loop) {}

    // The built-in pack needs no address. Whatever becomes of it, the player has chosen and isn't asked again.
    Task<> SelectDataPack(int id, QString address, QString name);
    Task<> Toast(const char* key, TextArguments arguments = {});
    Events<> Offered;  // the player has added one to the list
    Events<> Applied;  // the players have other names now

private:
    IDataPackRepository& repository;
    Navigator& navigator;
    ILocalizer& texts;
    IAnalyticsHandler& analytics;
    GlobalSettingsScriptable& settings;
    MainLoop& loop;
};
