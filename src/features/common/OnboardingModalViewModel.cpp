/*
 * Chooses the words and the picture that introduce a view. The constructor sets a general title
 * and icon, and OnShown replaces them where the view has its own. The title comes from the helpers
 * by the view's kind and id, while icon and description come from the table by id alone. Closing
 * runs the caller's callback.
 */
#include "OnboardingModalViewModel.h"

#include "helpers/Helpers.h"

using namespace UIConstants;

namespace {

// The views that have a panel, with its stamp and the key of its words.
const QHash<QString, std::pair<const char*, const char*>> splashContainers{
    {"ClubOverviewScreen", {"home", "splash-club"}},
    {"SquadScreen", {"squad", "splash-squad"}},
    {"TacticsScreen", {"tactics", "splash-tactics"}},
    {"TransfersScreen", {"transfer", "splash-transfers"}},
    {"TransfersOverviewScreen", {"transfer", "splash-transfers"}},
    {"TransfersScreen_Auction", {"gavel", "splash-auctions"}},
    {"TrainingOverviewScreen_Options", {"training", "splash-training"}},
    {"TeamTrainingScreen", {"training", "splash-training"}},
    {"FacilitiesOverviewScreen", {"stadium", "splash-facilities"}},
    {"ObjectivesScreen", {"target", "splash-objectives"}},
    {"PlayerProfileModal", {"squad", "splash-player"}}};

// A name that the enum doesn't know becomes None instead of an error.
template <class ID> ID Parse(const QString& name) { return ParseEnum<ID>(name).value_or(ID::None); }

}  // namespace

OnboardingModalViewModel::OnboardingModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
    : BaseModalViewModel(view), navigator(navigator), texts(texts) {
    icon = "whistle";
    title.setBinding([&texts] { return texts.LocalizeAsync("splash-title"); });
}

Task<> OnboardingModalViewModel::OnShown(OnboardingModalParams params) {
    onComplete = params.onComplete;
    const QString key = params.type == OnboardingModalType::Tab ? Helpers::GetTabTitle(Parse<TabViewID>(params.viewId))
                        : params.type == OnboardingModalType::Screen
                            ? Helpers::GetScreenTitle(Parse<ScreenViewID>(params.viewId))
                            : Helpers::GetModalTitle(Parse<ModalViewID>(params.viewId));
    // An empty key leaves the general title in place.
    if (!key.isEmpty()) title.setBinding([this, key] { return texts.LocalizeAsync(key); });
    const auto panel = splashContainers.constFind(params.viewId);
    // Without a panel the whistle stays and no description is set. With one, such as
    // "TransfersScreen_Auction", the icon becomes "gavel" and the words those of
    // "splash-auctions".
    if (panel == splashContainers.constEnd()) co_return;
    icon = panel->first;
    description.setBinding([this, key = panel->second] { return texts.LocalizeAsync(key); });
}

void OnboardingModalViewModel::close() {
    navigator.CloseModal(view);
    // The exchange empties the member before the call, so closing twice runs the callback once.
    if (const auto completed = std::exchange(onComplete, nullptr)) completed();
}
