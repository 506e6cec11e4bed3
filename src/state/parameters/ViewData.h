// What screens, modals and tabs are opened with. A record names its views, and no other data compiles with them:
//
//   struct TransfersScreenParams {
//       using Opens = Views<UIConstants::ScreenViewID::TransfersScreen>;
//       UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
//       FIELDS(tabToSelect)  // where a notification may bring it
//   };
//   navigator.ShowScreen(ScreenViewID::TransfersScreen, TransfersScreenParams{TabViewID::TransfersScreen_BuyNow});
#pragma once

#include "ViewIds.h"
#include "core/GWDConstants.h"
#include "fields.h"

#include <any>

template <auto... ids> struct Views {
    template <class ID> static constexpr bool Have(ID id) {
        const auto is = [id]<class Other>(Other other) {
            if constexpr (std::is_same_v<ID, Other>)
                return id == other;
            else
                return false;
        };
        return (is(ids) || ...);
    }
};

template <class Data> struct OpenedWith : Views<> {};
template <class Data>
    requires requires { typename Data::Opens; }
struct OpenedWith<Data> : Data::Opens {};

// Views that take no record but a plain value.
template <>
struct OpenedWith<QString> : Views<UIConstants::ScreenViewID::ClubProfileScreen,       // the club's id
                                   UIConstants::ScreenViewID::EventLeaderboardScreen,  // the leaderboard's
                                   UIConstants::ModalViewID::AdvertModal,              // where the advert is shown
                                   UIConstants::ModalViewID::ErrorModal,               // what went wrong
                                   UIConstants::ModalViewID::ToastModal,               // the message
                                   UIConstants::TabViewID::ClubProfile_Information,    // the club's id
                                   UIConstants::TabViewID::ClubProfile_Squad,          //
                                   UIConstants::TabViewID::ClubProfile_History,        //
                                   UIConstants::TabViewID::EndOfSeason_Summary,        //
                                   UIConstants::TabViewID::EndOfSeason_Players> {};
template <>
struct OpenedWith<int> : Views<UIConstants::ScreenViewID::IndividualTrainingScreen,  // the player's id
                               UIConstants::ModalViewID::LeagueInfoModal,            // the division
                               UIConstants::ModalViewID::LeaguePrizesModal,
                               UIConstants::ModalViewID::MatchPreviewModal,  // the fixture's id
                               UIConstants::ModalViewID::MatchReportModal,
                               UIConstants::ModalViewID::PlayerProfileModal,    // the player's
                               UIConstants::ModalViewID::SponsorshipModal> {};  // the sponsor's slot
template <> struct OpenedWith<bool> : Views<UIConstants::ModalViewID::DataPackModal> {};
template <>
struct OpenedWith<UIConstants::TabViewID>
    : Views<UIConstants::ScreenViewID::ShopScreen, UIConstants::ScreenViewID::TeamTrainingScreen> {};
template <>
struct OpenedWith<GWDConstants::CompetitionType>
    : Views<UIConstants::TabViewID::GenericCupLadder, UIConstants::TabViewID::GenericFixturesTab,
            UIConstants::TabViewID::GenericPlayerStats, UIConstants::TabViewID::LeagueScreen_LeagueTable,
            UIConstants::TabViewID::LeagueScreen_LeagueStats> {};

// The id of a view that is opened with such data.
template <class ID, class Data> struct ViewFor {
    consteval ViewFor(ID id) : id(id) {
        if (!OpenedWith<Data>::Have(id)) TheViewIsOpenedWithOtherData();
    }
    const ID id;

private:
    static void TheViewIsOpenedWithOtherData();  // see "Opens" in the record, or the plain values above
};
template <class Data> using ScreenFor = ViewFor<UIConstants::ScreenViewID, std::type_identity_t<Data>>;
template <class Data> using ModalFor = ViewFor<UIConstants::ModalViewID, std::type_identity_t<Data>>;
template <class Data> using TabFor = ViewFor<UIConstants::TabViewID, std::type_identity_t<Data>>;

// For a view that is known only while the game runs, such as that of a notification. What doesn't fit is reported when
// the view is made.
template <class Data>
concept AnyData = std::is_same_v<Data, std::any>;
