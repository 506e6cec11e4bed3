/*
 * Brings a running game into chosen states and saves pictures of its pages under home/. The tests
 * write straight into the game's state objects, then call Save, which lets the page settle first.
 * What is written stays until the test ends, so the order counts: the empty page has to be saved
 * before the full one. Nothing is compared here.
 */
#include "../GameAtHand.h"
#include "LoadingSpinner.h"
#include "analytics.h"
#include "clubs/ClubState.h"
#include "economy/FinancesState.h"
#include "inbox/AssistantManagerState.h"
#include "pictures.h"
#include "progress/SeasonPassState.h"
#include "progress/SponsorState.h"

using enum UIConstants::ScreenViewID;

// Draws the club's own pages as its manager sees them. Whether they look right is for people to say.
class HomePicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    void Save(const char* name) {
        // Counts how often the condition is checked, so the spinner is first looked at on the 61st
        // time, when a load that starts late has had its chance to show. The result of the wait is
        // ignored: if it runs out, the picture is taken all the same.
        int frames = 0;
        WaitUntil(game->loop, [&] { return ++frames > 60 && !game->Get<LoadingSpinnerViewModel>().visible; });
        SavePictures(game->game.window, QString("home/") + name);
    }
    // Looked up anew at each call, with the user's id serving as the club's id.
    std::shared_ptr<ClubData> Club() { return game->Get<ClubState>().GetClubByID(game->Get<UserState>().GetUserId()); }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void drawsTheFrontPage() {
        Save("overview");
        auto& pass = game->Get<SeasonPassState>();
        pass.SetSeasonPassLevel(14);
        pass.SetSeasonPassPreviousLevelXp(3000);
        pass.SetSeasonPassNextLevelXp(4000);
        // Lies between the two levels: (3240 - 3000) / (4000 - 3000) puts the progress at 24
        // percent.
        pass.SetSeasonPassXp(3240);
        for (const char* title :
             {"Demirhan is injured, Mensarah is fit", "A bid for Aurelio Fenstermacher-Wielstraat"}) {
            const auto message = std::make_shared<AssistantManagerMessage>();
            message->Title = QString(title);
            game->Get<AssistantManagerState>().GetData().AddMessage(message);
        }
        Club()->Name = QString("Wolverstone North");
        Save("overview-full");
        Club()->SeasonStatus = ServerTypes::SeasonStatus::Completed;
        Club()->SetUserEndOfSeasonModalFinished(true);
        Save("overview-ended");
    }

    void drawsTheClub() {
        game->Visit(ClubHomeScreen);
        Save("club");
        game->Visit(FinancesScreen);
        Save("finances-empty");
        auto& books = game->Get<FinancesState>();
        using enum TransactionsCategory;
        for (const auto& [category, amount] : {std::pair(TicketSales, 1'860'000), std::pair(TVRevenue, 840'000),
                                               std::pair(Merchandise, 610'500), std::pair(Transfers, 2'900'000)})
            books.AddCurrency(category, amount);
        for (const auto& [category, amount] : {std::pair(Wages, 1'350'000), std::pair(Facilities, 760'000)})
            books.SpendCurrency(category, amount);
        // The totals are set by hand and match the sums above: 1'860'000 + 840'000 + 610'500 +
        // 2'900'000 = 6'210'500 in, 1'350'000 + 760'000 = 2'110'000 out. Whoever changes an amount
        // has to change them too.
        auto& season = books.GetData().SeasonalTransactions.Total;
        season.In = 6'210'500;
        season.Out = 2'110'000;
        game->Get<ClubState>().SignSponsor(Club()->ClubID, game->Get<SponsorState>().GetSponsorByID(2), 0);
        Save("finances");
    }

    void drawsProfiles() {
        game->Visit(ClubProfileScreen);
        Save("profile");
        game->player.Press("change-home-kit");
        Save("kits");
        game->navigator.CloseAllModals();
        for (const char* tab : {"squad", "achievements", "history"}) {
            // Closing the kits may still be under way, and a tab is pressed only when that is
            // over.
            WaitUntil(game->loop, [&] { return !game->navigator.IsLoadingScreenOrModal(); });
            game->player.Press(tab);
            Save(tab);
        }
        // Ends up as the last club in the list that isn't the player's own, and stays empty if
        // there is none.
        QString other;
        for (const auto& [id, club] : game->Get<ClubState>().GetData().Clubs)
            if (id != Club()->ClubID.Get()) other = id;
        // The profile is still on top from before; going elsewhere first lets the next visit open
        // it for the other club.
        game->Visit(FinancesScreen);
        game->Visit(ClubProfileScreen, other);
        Save("other-club");
        game->Visit(ClubCreationScreen);
        Save("creation");
    }
};
TEST_CLASS(HomePicturesTest);
#include "HomePicturesTest.moc"
