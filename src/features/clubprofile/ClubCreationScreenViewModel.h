// A club founded on a single page: two names, a badge and two kits. The wizard asks for the same one by one.
#pragma once

#include "Founding.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "SelectorModalSetup.h"
#include "ViewModels.h"
#include "gameworld/IGameWorldRepository.h"
#include "http/HttpRequest.h"
#include "messages/ClubMessages.h"
#include "random.h"
#include "user/IUserRepository.h"

// A forward declaration is enough, as the class is taken by reference here; the source file
// includes its definition.
class InvalidRequestException;

// Holds the page's texts and messages but not the answers, which live in the Founding and are
// reached by reference. The stadium name is the exception: it exists in this object alone, so a
// new view model starts without one.
class ClubCreationScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Founding, founding)
    SHOWN(QString, managerName)
    SHOWN(QString, clubName)
    SHOWN(QString, stadiumName)
    SHOWN(QString, managerNameError)  // what is wrong with it
    SHOWN(QString, clubNameError)
    SHOWN(QString, stadiumNameError)
    SHOWN(bool, busy)

public:
    ClubCreationScreenViewModel(BaseScreenView& view, Founding& founding, const InventoryState& inventory,
                                const UserState& user, IUserRepository& users, IGameWorldRepository& gameWorld,
                                Navigator& navigator, ILocalizer& texts, LoadingSpinnerViewModel& spinner,
                                const Broker<RegisterOnTermsAcceptedEvent>& termsAccepted,
                                const Broker<ClubCreatedEvent>& clubCreated,
                                const Broker<WebRequestError>& requestFailed);

    Task<> OnCreated();
    // The writing of a name has ended.
    Q_INVOKABLE void enterManagerName(const QString& name);
    // Also makes a new stadium name, so a call with an unchanged club name isn't without effect.
    Q_INVOKABLE void enterClubName(const QString& name);
    Q_INVOKABLE void chooseBadge();
    Q_INVOKABLE void chooseHomeKit() { ChooseKit(SelectorMode::HomeKitSelection); }
    Q_INVOKABLE void chooseAwayKit() { ChooseKit(SelectorMode::AwayKitSelection); }
    // Registers nothing by itself. It opens the terms if the page is complete, and the acceptance
    // event does the rest.
    Q_INVOKABLE void confirm();

private:
    using Item = std::shared_ptr<InventoryItem>;
    bool ValidateInput();
    void ChooseKit(SelectorMode mode);
    // Leaves the answer untouched and logs the complaint when the index is out of range.
    void SetSelected(Reactive<Item>& answer, const InventoryItems& options, int index, const char* complaint);
    // Started detached from an event, so it handles the failures of its requests itself; no caller
    // waits for it.
    Task<> Register();
    void RenderServerErrors(const InvalidRequestException& refusal);
    void ShowError(const QString& text);

    Founding& founding;
    const InventoryState& inventory;
    const UserState& user;
    IUserRepository& users;
    IGameWorldRepository& gameWorld;
    Navigator& navigator;
    ILocalizer& texts;
    LoadingSpinnerViewModel& spinner;
    const Broker<ClubCreatedEvent>& clubCreated;
    RandomSource random;
    // The callbacks in here hold a bare this, so they must not outlive the object. Being the last
    // member, it is the first to be destroyed.
    Subscriptions listening;
};
