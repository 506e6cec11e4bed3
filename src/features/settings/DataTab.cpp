/*
 * Builds the rows for legal pages, targeted ads, the data request, data packs and the deletion of
 * the account. The rows are put together once, in the constructor, and what the feature settings
 * say at that moment decides whether data packs appear. Deletion first goes through a modal that
 * must be confirmed, and only then to AccountDeletion.
 */
#include "DataTab.h"

#include "Mail.h"
#include "log.h"
#include "parameters/ModalParams.h"

#include <QDesktopServices>

using UIConstants::ModalViewID;

Settings_DataViewModel::Settings_DataViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator,
                                               AccountDeletion& deletion, TrackingConsent& tracking,
                                               const GlobalSettingsScriptable& settings,
                                               const FeatureSettingsScriptable& features)
    : SettingsTabViewModel(view, texts), navigator(navigator), deletion(deletion), tracking(tracking) {
    // Makes a click handler with its own copy of the address. The link is thus read when the tab
    // is built, and a later change to the settings doesn't reach it. Addresses with the qrc scheme
    // end up in ShippedPages::open.
    const auto open = [](const QString& address) {
        return [address] {
            Log.Info("Open link");
            QDesktopServices::openUrl(address);
        };
    };
    std::vector all{
        Link("terms-of-use", "open", open(settings.termsOfUseLink)),
        Link("privacy-policy", "open", open(settings.privacyPolicyLink), true),
        Toggle(
            "targeted-ads", tracking.IsGiven(), [this](bool on) { this->tracking.Set(on); }, true),
        Link(
            "data-request", "email",
            [address = settings.dataRequestAddress] {
                OpenMail(address, "Goalward - Data Request",
                         "I request a copy of all personal data held for the account associated with my details.");
            },
            true)};
    if (features.FeatureEnabled(GWDConstants::FeatureDataPacks)) {
        all.push_back(Link(
            "data-pack", "open",
            [&navigator] {
                const bool mayClose = true;
                navigator.ShowModal(ModalViewID::DataPackModal, mayClose).Detach();
            },
            true));
    }
    // Comes after the optional row so that it is the last one in either case; the next line relies
    // on that when it takes back().
    all.push_back(Link("delete-account", "delete", [this] { AskBeforeDeletion(); }, true));
    // Replaces the "line" that Link gives its buttons.
    all.back()->buttonKind = "stop";
    rows.Show(std::move(all));
}

void Settings_DataViewModel::AskBeforeDeletion() {
    const auto text = [this](const char* key) { return texts.LocalizeAsync(key); };
    SecureActionModalParams params;
    params.titleText = text("delete-account");
    params.message = text("requesting-account-delete") + "\n" + text("attempting-to-access-new-account") + "\n" +
                     text("please-note-purchased-products-deleted") + "\n" + text("this-cannot-be-undone");
    params.holdToConfirmTooltip = text("hold-to-delete");
    // Captures the service and not this tab, because the deletion goes on when the modal and the
    // settings are gone.
    params.onConfirm = [&deletion = deletion] { deletion.DeleteData().Detach(); };
    navigator.ShowModal(ModalViewID::SecureActionModal, params).Detach();
}
