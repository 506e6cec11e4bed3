// The choice of a badge or a kit, out of those that the player owns.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "SelectorModalSetup.h"
#include "ViewModels.h"

// Carries the whole course of a selection; what differs between badges and kits is left to the two
// virtual methods. An index in options, in disabledChoices and in the callback means the same
// item, so the order of the list must be kept.
class BaseSelectionModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(bool, kits)
    SHOWN(QVariantList, options)  // as ClubBadge or ClubShirt draw them
    SHOWN(int, currentSelectionIndex)
    SHOWN(QList<int>, disabledChoices)
    SHOWN(QString, disabledText)  // what they are worn as

public:
    Task<> OnShown(SelectorModalSetup<std::shared_ptr<InventoryItem>> setup);
    Q_INVOKABLE void confirm(int index);
    // Closes without calling back, so the earlier choice stands.
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

protected:
    BaseSelectionModalViewModel(BaseModalView& view, Navigator& navigator, const Looks& looks, ILocalizer& texts)
        : BaseModalViewModel(view), looks(looks), texts(texts), navigator(navigator) {}
    // Gives the item in the form that the page draws, and is called for each option when the modal
    // is shown.
    virtual QVariantMap Look(const QString& itemId) const = 0;
    // Called before the options are filled in, so it can't rely on them.
    virtual void ShowTitle(SelectorMode mode) = 0;

    const Looks& looks;
    ILocalizer& texts;

private:
    Navigator& navigator;
    // Stays empty until a complete setup has been shown, which is why confirm() tests it before
    // the call.
    std::function<void(int index)> onConfirm;
};

class ClubLogoPickerModalViewModel : public BaseSelectionModalViewModel {
    Q_OBJECT

public:
    ClubLogoPickerModalViewModel(BaseModalView& view, Navigator& navigator, const Looks& looks, ILocalizer& texts)
        : BaseSelectionModalViewModel(view, navigator, looks, texts) {}

private:
    QVariantMap Look(const QString& itemId) const override { return looks.Badge(itemId); }
    void ShowTitle(SelectorMode mode) override;
};

class ClubKitPickerModalViewModel : public BaseSelectionModalViewModel {
    Q_OBJECT

public:
    ClubKitPickerModalViewModel(BaseModalView& view, Navigator& navigator, const Looks& looks, ILocalizer& texts)
        : BaseSelectionModalViewModel(view, navigator, looks, texts) {
        // Both pickers are registered with the same page, so this flag tells it that the options
        // are kits. The badge picker leaves it untouched.
        kits = true;
    }

private:
    QVariantMap Look(const QString& itemId) const override { return looks.Kit(itemId); }
    void ShowTitle(SelectorMode mode) override;
};
