#include "TSIDCPage.h"

template <class Row> static std::vector<std::shared_ptr<Row>> AllOf(const Rows<Row>& rows) {
    return {rows.begin(), rows.end()};
}

template <class Row> static std::shared_ptr<Row> Append(Rows<Row>& rows, std::shared_ptr<Row> added) {
    auto all = AllOf(rows);
    all.push_back(added);
    rows.Show(std::move(all));
    return added;
}

TSIDCPage::Made TSIDCPage::AddTickButton(TickButton::Variant variant, const QString& text, int tickSpeedMax,
                                         const QString& categoryName, bool useInput) {
    const auto known =
        std::ranges::find_if(categories, [&](const auto& one) { return one->title.value() == categoryName; });
    const auto category =
        known != categories.end() ? *known : Append(categories, std::make_shared<TSIDCPageCategory>());
    category->title = categoryName;
    auto button = std::make_shared<TickButton>(loop);
    button->Setup(variant, text, tickSpeedMax, useInput);
    return Append(category->buttons, std::move(button));
}

TSIDCPage::Made TSIDCPage::TryGetButtonWithLabel(const QString& label) const {
    for (const auto& category : categories)
        for (const auto& button : category->buttons)
            if (button->label.value() == label) return button;
    return nullptr;
}

void TSIDCPage::Remove(const std::vector<Made>& gone) {
    auto left = AllOf(categories);
    for (const auto& category : left) {
        auto buttons = AllOf(category->buttons);
        std::erase_if(buttons, [&](const auto& button) { return std::ranges::count(gone, button) > 0; });
        category->buttons.Show(std::move(buttons));
    }
    std::erase_if(left, [](const auto& category) { return category->buttons.IsEmpty(); });
    categories.Show(std::move(left));
}

std::shared_ptr<TSIDCPage> TSIDCMiscWindow::AddPage() { return Append(pages, std::make_shared<TSIDCPage>(loop)); }

void TSIDCMiscWindow::RemovePage(int index) {
    auto all = AllOf(pages);
    if (index < 0 || index >= std::ssize(all)) return;
    all.erase(all.begin() + index);
    pages.Show(std::move(all));
}
