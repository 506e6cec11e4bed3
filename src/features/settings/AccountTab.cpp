/*
 * Shows the player's name and id for copying, and a row that links the account to the phone's
 * games platform. Fetch builds the rows from the server's account once the tab is shown;
 * LinkProvider later changes the link row in place. The row's interactable flag carries the
 * outcome between them: true means not linked yet, and the hint and the button's text are bound to
 * it.
 */
#include "AccountTab.h"

#include "log.h"
#include "one_at_a_time.h"

#include <QClipboard>
#include <QGuiApplication>

#ifdef Q_OS_IOS
static constexpr char provider[] = "GameCenter";
#else
static constexpr char provider[] = "Google Play Games";
#endif

Settings_AccountViewModel::Settings_AccountViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator,
                                                     IGameServerSystem& gameServer, IAuthenticator& authenticator)
    : SettingsTabViewModel(view, texts),
      navigator(navigator),
      gameServer(gameServer),
      authenticator(authenticator),
      fetching("The account", [this] { return Fetch(); }) {}

Task<> Settings_AccountViewModel::OnShown() {
    fetching.again();  // the page shows by itself that it waits
    co_return;
}

Task<> Settings_AccountViewModel::Fetch() {
    const auto account = co_await gameServer.Client().GetAccount(gameServer.CurrentSession());
    // The click handler needs the row itself, so it starts out empty and is set below, once the
    // row exists.
    const auto link = Link("link-provider", "link", {});
    link->label.setBinding([this] { return texts.LocalizeAsync("link-provider", "providerName", provider); });
    link->interactable = account.User.PlatformId.isEmpty();
    // A plain pointer is enough, as the binding belongs to the row and ends with it. A shared
    // pointer would make the row own itself.
    link->hint.setBinding([this, row = link.get()] {
        return texts.LocalizeAsync(row->interactable ? "not-linked-hint" : "linked-hint");
    });
    link->buttonText.setBinding(
        [this, row = link.get()] { return texts.LocalizeAsync(row->interactable ? "link" : "linked"); });
    // Weak for the same reason: the row stores this handler. The lock gives LinkProvider a share
    // of its own, which keeps the row alive while the task waits.
    link->OnClick = [this, row = std::weak_ptr(link)] { LinkProvider(row.lock()).Detach(); };
    rows.Show({Copyable("account-username", account.User.Username), Copyable("account-id", account.User.Id), link});
}

SettingsTabViewModel::Made Settings_AccountViewModel::Copyable(const QString& key, const QString& value) {
    auto row = Link(key, "copy", [this, value] {
        QGuiApplication::clipboard()->setText(value);
        navigator.Toast(texts.LocalizeAsync("copied-to-clipboard"));
    });
    row->hint = value;
    return row;
}

Task<> Settings_AccountViewModel::LinkProvider(std::shared_ptr<SettingsRow> row) {
    if (row->busy) co_return;
    const Raised busy(row->busy);
    try {
        const auto session = co_await authenticator.Authorizer(&gameServer);
        // Without a session the row stays open for another try. With one whose account has a
        // platform id, this is false || !true, so the button goes dead and reads "linked".
        row->interactable = !session || !co_await IsLinked(*session);
    } catch (const ServerError& refusal) {
        Log.Info(QString("Could not link provider: %1").arg(refusal.what()));
    } catch (const std::exception& failure) {
        Log.Error(QString("Could not link provider: %1").arg(failure.what()));
    }
    // An exception leaves the flag as it was, so a failed attempt ends in this message too.
    if (row->interactable) {
        const QString refused = texts.LocalizeAsync("not-linked", "providerName", provider);
        navigator.Toast(refused);
    }
}

// Who doesn't sign in with the games platform is signed in as well: with this device alone.
Task<bool> Settings_AccountViewModel::IsLinked(Session session) {
    // Asks with the session just obtained, not with the game server's current one.
    const auto account = co_await gameServer.Client().GetAccount(session);
    co_return !account.User.PlatformId.isEmpty();
}
