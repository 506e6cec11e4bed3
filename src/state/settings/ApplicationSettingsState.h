// The player's own switches. They survive a restart.
#pragma once

#include "core/BaseState.h"
#include "files.h"

struct ApplicationSettingsStateData : BaseData {
    Reactive<bool> MusicEnabled = true, SfxEnabled = true, GlobalAuctionVibrationsEnabled = false,
                   ShowPlayerStatsOnMatchReportPitch = false;
    Reactive<bool> ShowPlayerExpireRetireDebugButtons = false;  // for developers, until the next start

    FIELDS(Saving, MusicEnabled, SfxEnabled, GlobalAuctionVibrationsEnabled, ShowPlayerStatsOnMatchReportPitch,
           ShowPlayerExpireRetireDebugButtons)
};

class ApplicationSettingsState : public State<ApplicationSettingsStateData> {
public:
    explicit ApplicationSettingsState(const DataFolder& folder);

    // Takes the switches over; whoever observes them goes on hearing of their changes.
    void SetData(const ApplicationSettingsStateData& newData) { data = newData; }
    // After each change. Never fails: on a full disk the switches hold until the end.
    void Save() const;
    // Back to what was saved last, or to the defaults.
    void ResetData() override;

private:
    const DataFolder& folder;
};
