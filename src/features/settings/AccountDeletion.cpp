/*
 * Deletes the account on the server and only then wipes the preferences and resets the
 * application, so a failed deletion leaves the local data as it was.
 */
#include "AccountDeletion.h"

#include "log.h"
#include "one_at_a_time.h"

// When the server's answer is lost, the account may be gone all the same.
Task<> AccountDeletion::Delete() {
    // Kept for later because C++ allows no co_await inside a catch block, and the check below has
    // to wait for the server.
    std::exception_ptr failure;
    try {
        co_await clubs.DeleteUsersAndClubs();
        co_return;
    } catch (const ServerError&) {
        // A refusal is an answer: nothing was lost, so there is nothing to check.
        throw;
    } catch (const std::exception&) {
        failure = std::current_exception();
    }
    try {
        co_await gameServer.Client().GetAccount(gameServer.CurrentSession());
    } catch (const ServerError& refusal) {
        // The session is no longer accepted, which counts as deleted. If the account still
        // answers, or the refusal is another one, the first failure is thrown again.
        if (refusal.IsUnauthorized()) co_return;
    }
    std::rethrow_exception(failure);
}

Task<> AccountDeletion::DeleteData() {
    if (deleting) co_return;
    const Raised flag(deleting);
    try {
        co_await spinner.ShowSpinner(Delete(), true);
    } catch (const std::exception& failure) {
        Log.Error(QString("The account is still there: %1").arg(failure.what()));
        navigator.Toast(texts.LocalizeAsync("account-not-deleted"));
        co_return;
    }
    preferences.DeleteAll();
    preferences.Save();
    co_await application.ResetApp();
}
