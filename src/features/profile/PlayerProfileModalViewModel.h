// The profile of one player: who he is, and the tabs that tell the rest.
#pragma once

#include "Fetching.h"
#include "Navigator.h"
#include "PlayerCardViewModel.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "market/AuctionState.h"
#include "messages/ClubMessages.h"
#include "parameters/SquadParams.h"
#include "progress/SeasonPassState.h"

#include <variant>

// Holds what the profile's header shows and decides which tabs a player has. OnShown takes the
// parameters, fetching runs Load, and Load ends by setting known. The tabs don't read this object:
// they are handed a copy of setupParams when they are shown.
class PlayerProfileModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, name)
    SHOWN(QString, clubName)
    SHOWN(QVariantMap, club)  // empty for a free agent
    SHOWN(QString, age)
    SHOWN(QString, height)
    SHOWN(QString, weight)
    SHOWN(QString, contract)
    SHOWN(QString, retirement)  // empty while he goes on playing
    SHOWN(QStringList, marks)   // icons of what the manager must know
    SHOWN(bool, known)
    SHOWN_PART(PlayerCardViewModel, card)
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN_PART(Fetching, fetching)

public:
    PlayerProfileModalViewModel(BaseModalView& view, Navigator& navigator, PlayerCardViewModel& card, Looks& looks,
                                const PlayerState& players, const SeasonPassState& seasonPasses,
                                IPlayerRepository& playerRepository, IClubRepository& clubs, ILocalizer& texts,
                                const Clock& clock, const Broker<UsersClubMatchCompleted>& matchCompleted,
                                const AuctionState& auctions);

    // What is shown of whom, or just his id.
    Task<> OnShown(std::variant<PlayerProfileParams, int> data);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Task<> Load();
    // Null when there is nobody to show. For a fixed-price offer it also writes the player's id
    // into setupParams.
    Task<std::shared_ptr<Player>> Find();
    void ShowHeader();
    void ShowTabs();
    bool IsOwned(int playerId) const;
    // Gives back the offered record itself as long as nobody in the squad matches it.
    std::shared_ptr<Player> AsSigned(const std::shared_ptr<Player>& offered) const;

    Navigator& navigator;
    PlayerCardViewModel& card;
    Looks& looks;
    const PlayerState& players;
    const SeasonPassState& seasonPasses;
    IPlayerRepository& playerRepository;
    IClubRepository& clubs;
    ILocalizer& texts;
    const Clock& clock;
    const Broker<UsersClubMatchCompleted>& matchCompleted;
    const AuctionState& auctions;
    // Written by OnShown, then corrected by Find, Load and ShowTabs. What they leave here is what
    // the next Load starts from.
    PlayerProfileParams setupParams;
    TabbedScreenController tabs;
    // Declared after the members that Load uses, so it is destroyed before them.
    Fetching fetching{"The player", [this] { return Load(); }};
};
