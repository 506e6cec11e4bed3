#include "AccountDeletion.h"

#include "log.h"
#include "one_at_a_time.h"

using UIConstants::ModalViewID;

Task<> AccountDeletion::DeleteData() {
    if (deleting) co_return;
    const Raised flag(deleting);
    try {
        co_await spinner.ShowSpinner(clubs.DeleteUsersAndClubs(), true);
    } catch (const Cancelled&) {
        throw;
    } catch (const std::exception& failure) {
        Log.Error(QString("The account is still there: %1").arg(failure.what()));
        navigator.ShowModal(ModalViewID::ToastModal, texts.LocalizeAsync("account-not-deleted")).Detach();
        co_return;
    }
    preferences.DeleteAll();
    preferences.Save();
    co_await application.ResetApp();
}
