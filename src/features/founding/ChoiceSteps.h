// The two questions that are answered by eye: the badge and the home shirt, out of those that the player owns.
#pragma once

#include "Fetching.h"
#include "FoundingStep.h"
#include "economy/IInventoryRepository.h"

// Shared by both questions: a subclass differs in the list it offers, the answer it fills and the
// look it draws with. A choice reaches the founding through Store, which a subclass can extend.
class ChoiceStep : public FoundingStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, options)
    SHOWN(int, selectedIndex)  // -1 for none
    SHOWN_PART(Fetching, fetching)

public:
    Task<> OnCreated();
    Task<> OnShown();
    Q_INVOKABLE void choose(int index);

protected:
    using Owned = decltype(Inventory::badges);
    using Answer = Reactive<std::shared_ptr<InventoryItem>>;
    using Look = QVariant (Founding::*)(const std::shared_ptr<InventoryItem>& item) const;
    // owned and answer are kept as references into the live inventory and the founding's answers,
    // so both must outlive the step. look is BadgeOf or KitOf of Founding.
    ChoiceStep(BaseScreenView& view, Navigator& navigator, Founding& founding, IInventoryRepository& repository,
               const Owned& owned, Answer& answer, Look look);
    // The index isn't checked here, so it must lie within items.
    virtual void Store(const InventoryItems& items, std::size_t index) { answer = items[index]; }

private:
    Task<> Fetch();
    InventoryItems Items() const;
    void ChooseFirst();

    IInventoryRepository& repository;
    const Owned& owned;
    Answer& answer;
    Fetching fetching{"The badges and kits", [this] { return Fetch(); }};
};

class ClubCreationLogoSelectScreenViewModel : public ChoiceStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    ClubCreationLogoSelectScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding,
                                          IInventoryRepository& repository, const InventoryState& inventory)
        : ChoiceStep(view, navigator, founding, repository, inventory.GetData().usersInventory.badges,
                     founding.answers.badgeItem, &Founding::BadgeOf) {}
};

class ClubCreationHomeKitSelectScreenViewModel : public ChoiceStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    ClubCreationHomeKitSelectScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding,
                                             IInventoryRepository& repository, const InventoryState& inventory)
        : ChoiceStep(view, navigator, founding, repository, inventory.GetData().usersInventory.kits,
                     founding.answers.homeKitItem, &Founding::KitOf) {}

private:
    // Away the club wears the next one in the row.
    void Store(const InventoryItems& items, std::size_t index) override {
        // The home shirt goes first through the base, which writes homeKitItem. Both answers are
        // needed, because Founding::Resume reopens this question if either is gone.
        ChoiceStep::Store(items, index);
        // The remainder wraps round the row: of three kits, index 2 gives the away kit 0. With a
        // single kit both shirts are the same. The list mustn't be empty, as its size is the
        // divisor.
        founding.answers.awayKitItem = items[(index + 1) % items.size()];
    }
};
