/*
 * Lets the founder pick one of the items he owns. Options, selected index and choice all go
 * through Items, so an index means the same item in each. Fetch and OnShown both end in
 * ChooseFirst, whichever comes first.
 */
#include "ChoiceSteps.h"

ChoiceStep::ChoiceStep(BaseScreenView& view, Navigator& navigator, Founding& founding, IInventoryRepository& repository,
                       const Owned& owned, Answer& answer, Look look)
    : FoundingStep(view, navigator, founding), repository(repository), owned(owned), answer(answer) {
    options.setBinding([this, look] {
        QVariantList looks;
        for (const auto& item : Items()) looks << (this->founding.*look)(item);
        return looks;
    });
    selectedIndex.setBinding([this] {
        const auto items = Items();
        const auto chosen = std::ranges::find(items, this->answer.Get());
        return chosen == items.end() ? -1 : static_cast<int>(chosen - items.begin());
    });
}

Task<> ChoiceStep::OnCreated() {
    // Detached so that creating the step doesn't wait for the inventory.
    fetching.Run().Detach();
    co_return;
}

Task<> ChoiceStep::OnShown() {
    co_await FoundingStep::OnShown();
    ChooseFirst();
}

Task<> ChoiceStep::Fetch() {
    co_await repository.Refresh();
    ChooseFirst();
}

// Whoever comes back finds what he has chosen.
void ChoiceStep::ChooseFirst() {
    // With nothing owned yet, choose ignores index 0 and the answer stays open.
    if (selectedIndex < 0) choose(0);
}

InventoryItems ChoiceStep::Items() const {
    auto items = owned.list();
    // Sorting by id keeps positions independent of the order in which the inventory lists its
    // items.
    std::ranges::sort(items, {}, [](const auto& item) { return item->id.Get(); });
    return items;
}

void ChoiceStep::choose(int index) {
    const auto items = Items();
    if (index >= 0 && index < std::ssize(items)) Store(items, index);
}
