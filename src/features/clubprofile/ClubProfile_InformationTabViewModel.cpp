/*
 * Shows the facts, stadium and record of one club and lets its own manager rename club and
 * stadium. The constructor binds the page to shared state, the club id and the manager; OnShown
 * sets the id and Fetch then brings the data in. As the id can change during a wait, Fetch works
 * on a copy and starts over if the two differ. Renaming runs from an input box through Save, which
 * reopens the box on a refusal if the player is still there.
 */
#include "ClubProfile_InformationTabViewModel.h"

#include "Region.h"
#include "analytics.h"
#include "helpers/HelperTexts.h"
#include "http/HTTPExceptions.h"
#include "log.h"
#include "numbers.h"
#include "parameters/ModalParams.h"
#include "validators/InputValidation.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;

// By which the stadium of another club is drawn.
static constexpr double seatsOfLevel = 6000;

ClubProfile_InformationTabViewModel::ClubProfile_InformationTabViewModel(BaseTabView& view,
                                                                         const ClubInformationSources& sources,
                                                                         ClubCosmetics& cosmetics, Navigator& navigator,
                                                                         IAnalyticsHandler& analytics,
                                                                         ILocalizer& texts)
    : BaseTabViewModel(view),
      on(sources),
      cosmetics(cosmetics),
      navigator(navigator),
      analytics(analytics),
      texts(texts) {
    // Most of the page hangs on this: which facilities are read, which requests go out and whether
    // a refused name returns to its box.
    own.setBinding([this] { return clubId.value() == on.users.GetUserId(); });
    ShowFacts();
    ShowStadium();
    ShowRecord();
    SetupInputBoxes();
}

// What isn't known of another club stays away: nothing here is the player's own instead.
void ClubProfile_InformationTabViewModel::ShowFacts() {
    clubName.setBinding([this] { return on.clubs.GetName(clubId); });
    managerName.setBinding([this] {
        const auto club = Club();
        const auto& user = manager.value();
        // A bot's club shows no manager name, even if a user happens to be set.
        return club && !club->IsBot && user ? user->name.Get() : QString();
    });
    founded.setBinding([this] {
        const auto club = Club();
        const auto& user = manager.value();
        // The manager's date has precedence over the club's. The club's own counts if the first is
        // missing or can't be read, unless it is noMoment, which means that there is none.
        auto moment = user ? ParseMoment(user->createTime) : std::nullopt;
        if (!moment && club && club->CreatedAt.Get() != noMoment) moment = club->CreatedAt.Get();
        return moment ? Culture().toString(on.clock.ToLocal(*moment), texts.LocalizeAsync("day-founded")) : QString();
    });
    flag.setBinding([this]() -> QVariant {
        const auto club = Club();
        if (!club) return {};
        // A bot has no user, so its flag comes from the club's nationality, with "ENG" where that
        // is empty.
        if (club->IsBot) return on.flags.Get(club->Nationality.Get().isEmpty() ? "ENG" : club->Nationality.Get());
        const auto& user = manager.value();
        QString country = user ? user->locale.Get() : QString();
        // The region of this device says something about its own player alone. Another manager
        // without a locale gets no flag.
        if (country.isEmpty() && own) country = RegionOfDevice();
        return country.isEmpty() ? QVariant() : on.flags.Get(country);
    });
    leagueLevel.setBinding([this] {
        const auto club = Club();
        return club && club->HasCompetitions() ? QString::number(club->competitions.DomesticLeague.Division)
                                               : texts.LocalizeAsync("N/A");
    });
}

void ClubProfile_InformationTabViewModel::ShowStadium() {
    stadiumName.setBinding([this] {
        const auto club = Club();
        return club ? HelperStrings::StadiumText(texts, club->Name, club->StadiumName) : QString();
    });
    stadiumCapacity.setBinding([this] {
        const auto club = Club();
        // The facilities state describes the signed-in player's ground, so it must not be read for
        // another club. Unknown seats count as 0 and leave the text empty.
        const int seats = own ? on.facilities.GetStadiumCapacityAsInteger() : club ? club->StadiumCapacity.Get() : 0;
        return seats > 0 ? QString::number(seats) : QString();
    });
    stadiumLevel.setBinding([this] {
        const auto stands = on.facilities.FindSubFacility(FacilityType::Stadium, SubFacilityType::Stadium_Capacity);
        // For his own club the real level of the stands is used, and no estimate is made from the
        // seats.
        if (own && stands) return double(stands->CurrentLevel);
        const auto club = Club();
        const int seats = own || !club ? 0 : club->StadiumCapacity.Get();
        // Estimates the level from the seats: 27000 / 6000 is 4.5 and rounds to 5, 2000 would
        // round to 0 and is raised to 1, and 90000 gives 15 and is cut to 10. Without a known
        // capacity it is -1.
        return seats > 0 ? std::clamp(std::round(seats / seatsOfLevel), 1.0, 10.0) : -1;
    });
}

void ClubProfile_InformationTabViewModel::ShowRecord() {
    // Binds one shown value to one figure of the club's summary. The figure is captured by value
    // because the binding outlives this method.
    const auto follow = [this](auto& shown, auto figure) {
        shown.setBinding([this, figure] {
            const auto club = Club();
            // An unknown club is read as a default summary, so the figures need no null checks of
            // their own.
            return club ? figure(club->ClubSummary) : figure(ClubSummary());
        });
    };
    follow(wins, [](const ClubSummary& summary) { return summary.OverallWins(); });
    follow(draws, [](const ClubSummary& summary) { return summary.OverallDraws(); });
    follow(losses, [](const ClubSummary& summary) { return summary.OverallLosses(); });
    follow(winPercentage,
           [](const ClubSummary& summary) { return FixedText(summary.OverallWinPercentage(), 2) + "%"; });
}

Task<> ClubProfile_InformationTabViewModel::OnShown(QString id) {
    // The former manager must not appear beside the new club while the fetch runs. For the same
    // club he stays, which spares the page a blank moment.
    if (clubId.value() != id) manager = nullptr;
    clubId = id;
    cosmetics.Show(id);
    co_await fetching.Run();
}

// A note that lies above the question may lead elsewhere.
void ClubProfile_InformationTabViewModel::OnClose() {
    clubNameInputBox.hide();
    stadiumNameInputBox.hide();
}

// Each fills its own part of the page, also when another one fails.
Task<> ClubProfile_InformationTabViewModel::Fetch() {
    // A copy, since clubId may name another club after any of the waits below.
    const QString id = clubId;
    const auto club = Club();
    if (!club) throw std::runtime_error("ClubID is not found: id=" + id.toStdString());
    Log.Debug("<color=lime>User Profile ID: " + id + " / " + club->Name + "</color>");
    // Collected first and awaited one by one at the end, so that each can fail by itself.
    std::vector<Task<>> requests;
    requests.push_back(WithoutResult(on.gameWorld.GetClubCompetitions(id)));
    requests.push_back(on.clubRepository.GetPerformanceSummary(id));
    if (own) {
        // The user is known locally, so his own club needs no request for him.
        manager = on.users.GetCurrentUser();
        // The server tells them of the signed-in manager alone.
        requests.push_back(on.clubStats.GetManagerStats(id));
        requests.push_back(WithoutResult(on.facilitiesRepository.GetFacilities()));
    }
    if (!own && !club->IsBot) {
        requests.push_back(WithoutResult(on.clubRepository.Get(id)));  // its ground may have a new name
        // Awaited on the spot and not put on the list, because its result is needed here.
        auto user = co_await on.userRepository.GetUserFromGameServer(id);
        // If another club has been opened meanwhile, this user belongs to the old one. He is
        // dropped, and the fetch starts over with the current id.
        if (clubId.value() != id) co_return co_await Fetch();
        if (!user) {
            // When the server has no such user, a new one is made with just a name filled in, so
            // the page has something to show for the manager.
            user = std::make_shared<User>();
            user->name = on.users.PopulateDudUser()->name;
        }
        manager = user;
    }
    for (auto& request : requests) {
        // The try stands inside the loop: a failed request is logged, and the ones after it are
        // still awaited.
        try {
            co_await request;
        } catch (const std::exception& failure) {
            Log.Error(failure.what());
        }
    }
    // The club may also have changed during the last waits, in which case the data fetched so far
    // is for the wrong page.
    if (clubId.value() != id) co_await Fetch();
}

void ClubProfile_InformationTabViewModel::viewStadium() {
    const FacilitiesOverviewParams params{FacilityType::Stadium, SubFacilityType::Stadium_Capacity};
    navigator.ShowScreen(UIConstants::ScreenViewID::FacilitiesOverviewScreen, params).Detach();
}

void ClubProfile_InformationTabViewModel::SetupInputBoxes() {
    // Makes a validator for one field. The field name is captured by value, as the input box calls
    // the validator long after this method has ended.
    const auto check = [](const QString& field) {
        return [field](const QString& text) {
            return InputValidation::GetErrorMessage(InputValidation::Validate(field, text), field);
        };
    };
    clubNameInputBox.validate = check("ClubName");
    stadiumNameInputBox.validate = check("StadiumName");
    // Saving runs detached from the event, so the box doesn't wait for the server.
    boxes += clubNameInputBox.OnSave.Subscribe([this](const QString& name) { SaveClubName(name).Detach(); });
    boxes += stadiumNameInputBox.OnSave.Subscribe([this](const QString& name) { SaveStadiumName(name).Detach(); });
}

Task<> ClubProfile_InformationTabViewModel::SaveClubName(QString name) {
    // A name that wasn't saved ends here, so neither the live-ops property nor the analytics event
    // tells of a change that didn't happen. The text "name" is the key under which the server
    // lists its complaints.
    if (!co_await Save(&clubNameInputBox, name, "name", on.clubRepository.SaveName(on.users.GetUserId(), name)))
        co_return;
    co_await on.liveOps.UpdateProperties({}, {{"club_name", name}}, true);
    analytics.LogEvent("clubUpdated", "nameChange", name);
}

Task<> ClubProfile_InformationTabViewModel::SaveStadiumName(QString name) {
    // The result is ignored because nothing further depends on it; Save has already told the
    // player of a refusal.
    co_await Save(&stadiumNameInputBox, name, "stadium", on.clubRepository.SaveStadiumName(on.users.GetUserId(), name));
}

// A refused name comes back to its box, with the reason.
Task<bool> ClubProfile_InformationTabViewModel::Save(InputBox* box, QString name, QString field, Task<> saving) {
    // The reason for failures that name none: it is kept when the error isn't a refusal or has no
    // message for this field.
    QString reason = "name-not-saved";
    try {
        co_await saving;
        co_return true;
    } catch (const InvalidRequestException& refused) {
        // Find gives null if the server complained about other fields alone, so both the pointer
        // and the list are checked before first().
        const auto* messages = refused.validationErrors.Find(field);
        if (messages && !messages->isEmpty()) reason = messages->first();
    } catch (const std::exception& failure) {
        Log.Error(failure.what());
    }
    if (!tabView.isShown || !own) {  // who has gone on comes back to the club, not to the question
        navigator.Toast(texts.LocalizeAsync(reason));
        co_return false;
    }
    // Still on his own club's tab, the player gets the refused text back and can correct it
    // without typing it again.
    box->ShowWithText(name);
    box->ShowError(reason);
    co_return false;
}
