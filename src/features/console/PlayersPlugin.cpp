#include "PlayersPlugin.h"

#include "parameters/ModalParams.h"

using UIConstants::ModalViewID;

void PlayersPlugin::Register(TSIngameDebugConsole& console) {
    const auto add = [&console](const QString& text, std::function<void()> action) {
        console.AddButton(text, std::move(action), "Players");
    };
    const auto show = [this](bool shown) {
        return [this, shown] { switches.ShowPlayerExpireRetireDebugButtons = shown; };
    };
    // The switch outlives the scene, and with it this button.
    console.AddToggle("Show Expire/Retire Buttons", show(true), show(false), "Players",
                      switches.ShowPlayerExpireRetireDebugButtons);
    add("Age Roster", [this] { careers.AgeRoster(ClubId()).Detach(); });
    add("Resolve Retired Players", [this] { ResolveRetiredPlayers(); });
    static constexpr std::pair<const char*, Group> groups[] = {{"(Lineup)", &ClubData::GetStartingPlayerIDs},
                                                               {"(Sub)", &ClubData::GetSubsPlayerIDs},
                                                               {"(Other)", &ClubData::GetReservesPlayerIDs}};
    for (const auto& [name, group] : groups)
        add(QString("Expire Contract ") + name, [this, group = group] { AskToEnd(group, End::Expire); });
    for (const auto& [name, group] : groups)
        add(QString("Retire ") + name, [this, group = group] { AskToEnd(group, End::Retire); });
    add("Get Expired Contract Players",
        [this] { List("Expired Contract Players", careers.GetExpiredContractPlayers()); });
    add("Get Retired Players", [this] { List("Retired Players", careers.GetRetiredPlayers()); });
    add("Show Debug Images", [this] { ShowDebugPlayerImages(true); });
    add("Hide Debug Images", [this] { ShowDebugPlayerImages(false); });
}

QString PlayersPlugin::ClubId() const {
    const auto club = clubs.GetUsersClub();
    return club ? club->ClubID.Get() : QString();
}

void PlayersPlugin::ResolveRetiredPlayers() const {
    careers.ResolveRetiredPlayers(ClubId(), true).Detach();
    updateSquad.Publish({true});
}

void PlayersPlugin::AskToEnd(Group group, End end) const {
    const auto club = clubs.GetUsersClub();
    const Moment now = clock.Now();
    std::shared_ptr<Player> chosen;
    for (const int id : club ? ((*club).*group)() : std::vector<int>()) {
        const auto player = players.GetPlayerByID(id);
        if (!player || player->IsOutOfContract(now) || (end == End::Retire && player->IsRetired(now))) continue;
        chosen = player;
        break;
    }
    if (!chosen) return navigator.Toast(QString("No more player that is not expired"));
    const bool expires = end == End::Expire;
    CustomModalParams question;
    question.Title = expires ? "Expire Contract" : "Retire";
    question.Message = (expires ? "Are you sure you want to expire the contract of<br>"
                                : "Are you sure you want to retire this player<br>") +
                       chosen->GetFullName();
    question.ConfirmButtonText = expires ? "Expire" : "Retire";
    question.CancelButtonText = "Cancel";
    question.OnConfirm = [this, id = chosen->PlayerInstanceId.Get(), end] { EndNow(id, end); };
    navigator.ShowModal(ModalViewID::CustomModal, question).Detach();
}

// Only here. The server hears of it within a minute, when whose time is over leaves.
void PlayersPlugin::EndNow(int playerId, End end) const {
    const auto player = players.GetPlayerByID(playerId);
    if (!player) return Log.Error(QString("Player with ID %1 not found.").arg(playerId));
    if (end == End::Retire) {
        player->RetirementDate = clock.Now();
    } else {
        if (!player->Contract) player->Contract.emplace();
        player->Contract->ContractExpiresAt = clock.Now();
    }
}

void PlayersPlugin::List(const char* title, const IPlayerRepository::Players& gone) const {
    CustomModalParams list;
    list.Title = title;
    for (const auto& player : gone) {
        list.Message += player->GetFullName();
        if (player->Contract)
            list.Message +=
                ' ' + QLocale().toString(clock.ToLocal(player->Contract->ContractExpiresAt), QLocale::ShortFormat);
        list.Message += '\n';
    }
    if (gone.empty()) list.Message = "Nobody";  // without a message it would ask whether he is sure
    list.ConfirmButtonText = "Ok";
    navigator.ShowModal(ModalViewID::CustomModal, list).Detach();
}

void PlayersPlugin::ShowDebugPlayerImages(bool show) const {
    settings.showDebugPlayerImages = show;
    if (show)
        dataPacks.ShowDebugImages(ClubId()).Detach();
    else
        spinner.ShowSpinner(dataPacks.HideDebugImages()).Detach();
}
