#include "GameAtHand.h"
#include "Scopes.h"
#include "SheetContainer.h"
#include "UIRegistry.h"

using namespace UIConstants;

// Each registered view can be built: its services are registered, its page loads. Each may also close while it still
// loads. Nobody has to add a line here.
class EveryViewTest : public QObject {
    Q_OBJECT

    // In a game where a match is on as well: its views find their services.
    struct Evening : GameAtHand {
        Evening() {
            Open();
            const auto scope = navigator.CurrentLifetimeScope();
            match = scope->Child();
            MatchLifetimeScope(*match);
            navigator.SetCurrentLifetimeScope(match);
            Get<UIRegistry>().SetCurrentLifetimeScope(match);
        }
        ~Evening() { navigator.ResetNavigator(false); }
        std::shared_ptr<Scope> match;
    };

    // Without a page.
    static bool IsNumberAlone(const QString& name) {
        return QStringList{"None", "TestModal2", "MatchDayScreen_Results"}.contains(name);
    }

    // Shows every one of them, and leaves it at once and again when it has arrived.
    template <class ID> static void Try(GameAtHand& game, std::function<Task<>(ID)> show) {
        for (const auto id : EnumValues<ID>()) {
            if (IsNumberAlone(EnumName(id))) continue;
            QVERIFY2(game.Get<PreloadedAssetLoader>().Has(EnumName(id)), qPrintable(EnumName(id)));
            for (const int frames : {0, 3, 8}) {
                show(id).Detach();
                for (int i = 0; i < frames; ++i) game.loop.Step();
                game.navigator.ResetNavigator(true);
            }
            const QString failure = FailureOf(game.loop, show(id));
            QVERIFY2(failure.isEmpty(), qPrintable(EnumName(id) + ": " + failure));
            game.navigator.ResetNavigator(true);
        }
    }

private slots:
    void opensAndCloses() {
        Evening game;
        Try<ScreenViewID>(game, [&](auto id) { return game.navigator.ShowScreen(id); });
        Try<ModalViewID>(game, [&](auto id) { return game.navigator.ShowModal(id); });
    }
    void opensTabs() {
        Evening game;
        SheetContainer container(*game.navigator.GetTopScreen());
        for (const auto id : EnumValues<TabViewID>()) {
            if (IsNumberAlone(EnumName(id))) continue;
            QVERIFY2(game.Get<PreloadedAssetLoader>().Has(EnumName(id)), qPrintable(EnumName(id)));
            game.navigator.ShowTab(container, id);
            QVERIFY2(WaitUntil(game.loop, [&] { return game.navigator.IsTabActive(id, container); }),
                     qPrintable(EnumName(id)));
        }
    }
};
TEST_CLASS(EveryViewTest);
#include "EveryViewTest.moc"
