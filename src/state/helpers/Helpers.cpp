/*
 * Turns values of the game's enumerations into short codes and localization keys, and does a few
 * conversions of texts and colours. Attributes are looked up in one table by their numeric value,
 * the other enumerations by switches and comparisons. What comes back is a key, not a finished
 * text, so the caller still has to localize it; empty text mostly means that there is no key.
 * Nothing here keeps state between calls.
 */
#include "helpers/Helpers.h"

#include "log.h"

#include <stdexcept>

namespace Helpers {

using GWDConstants::PlayerAttributeType;

// In the order of the enumeration.
static constexpr struct {
    // The place in this array is the numeric value of the enumerator, so adding, removing or
    // moving an entry must go along with the same change in PlayerAttributeType, or the attributes
    // after it get each other's texts.
    const char *code, *key;
} attributes[] = {
    {nullptr, nullptr},
    {"CTL", "attribute-control"},
    {"CRO", "attribute-crossing"},
    {"DRI", "attribute-dribbling"},
    {"FIN", "attribute-finishing"},
    {"LPA", "attribute-long-passing"},
    {"LSH", "attribute-long-shots"},
    {"MRK", "attribute-marking"},
    {"MOV", "attribute-movement"},
    {"PAS", "attribute-passing"},
    {"TCK", "attribute-tackling"},
    {"AER", "attribute-aerial-ability"},
    {"PAC", "attribute-pace"},
    {"STA", "attribute-stamina"},
    {"STR", "attribute-strength"},
    {"WRT", "attribute-work-rate"},
    {"AGR", "attribute-aggression"},
    {"COM", "attribute-composure"},
    {"CON", "attribute-concentration"},
    {"CRT", "attribute-creativity"},
    {"FLR", "attribute-flair"},
    {"LDR", "attribute-leadership"},
    {"POS", "attribute-positioning"},
    {"CMD", "attribute-command-of-area"},
    {"DST", "attribute-distribution"},
    {"ONE", "attribute-one-on-ones"},
    {"SPN", "attribute-saving-penalties"},
    {"SST", "attribute-shot-stopping"},
    {"HAN", "attribute-handling"},
    {"FKA", "attribute-free-kicks"},
    {"COR", "corners"},
    {"PEN", "attribute-penalties"},
};

// Null for a value outside the table. With 32 entries, 0 to 31 are found, while -1 and 32 are not;
// the wide signed type keeps negative values negative for that test.
static const auto* Find(PlayerAttributeType type) {
    const auto place = static_cast<qint64>(type);
    return place >= 0 && place < std::ssize(attributes) ? &attributes[place] : nullptr;
}

// The entry at 0 has no code and falls back to the enumerator's name; a value outside the table
// has no entry at all and gives its bare number.
QString AbbreviatePlayerAttribute(PlayerAttributeType type) {
    if (const auto* attribute = Find(type)) return attribute->code ? attribute->code : EnumName(type);
    return QString::number(static_cast<int>(type));
}

QString GetAttributeLocalizationKey(PlayerAttributeType type) {
    // For the entry without a key this makes a null QString out of the null pointer.
    if (const auto* attribute = Find(type)) return attribute->key;
    throw std::out_of_range("no attribute: " + std::to_string(static_cast<int>(type)));
}

// CompetitionText in HelperStrings relies on the empty text to skip the localizer.
QString GetCompetitionTypeLocalizationString(GWDConstants::CompetitionType competition) {
    switch (competition) {
        case GWDConstants::CompetitionType::League:
            return "league";
        case GWDConstants::CompetitionType::Euro:
            return "champions-cup";
        case GWDConstants::CompetitionType::Cup:
            return "domestic-cup";
        default:
            return "";
    }
}

QString AppendToPosition(int leaguePosition) {
    const QString number = QString::number(leaguePosition);
    // The first ending that fits wins, so the teens must stand before the single digits: 111 ends
    // in "11" and becomes "111th", while 21 gets as far as "1" and becomes "21st".
    for (const auto& [end, suffix] :
         {std::pair("11", "th"), {"12", "th"}, {"13", "th"}, {"1", "st"}, {"2", "nd"}, {"3", "rd"}})
        if (number.endsWith(end)) return number + suffix;
    return number + "th";
}

// Removal comes first, so capitals are looked for only in what is left of the name.
QString FormatName(QString name, const QString& toRemove) {
    if (!toRemove.isEmpty()) name.remove(toRemove);
    QString formatted;
    for (const QChar letter : name) {
        // The first letter gets no blank before it. Capitals in a row are parted one by one:
        // "HomeXI" becomes "Home X I".
        if (letter.isUpper() && !formatted.isEmpty()) formatted += ' ';
        formatted += letter;
    }
    return formatted;
}

QColor HexToColour(const QString& hex) {
    // startsWith gives 0 or 1, which is just the number of characters to skip.
    const QString digits = hex.mid(hex.startsWith('#'));
    bool isNumber = false;
    // Eight digits bring their own alpha. Otherwise the first six count and get a full one, so
    // "FF8000" is read as "FF8000ff".
    const uint rgba = (digits.size() == 8 ? digits : digits.left(6) + "ff").toUInt(&isNumber, 16);
    // The length is tested as well, because a short text such as "12" still parses once "ff" is
    // added. The channels are taken from the highest byte down: FF8000ff gives 255, 128, 0 and
    // 255.
    if (isNumber && digits.size() >= 6) return QColor(rgba >> 24, rgba >> 16 & 255, rgba >> 8 & 255, rgba & 255);
    EngineLog.Warn("Not a colour: \"" + hex + "\"");
    return Qt::white;
}

QString GetScreenTitle(UIConstants::ScreenViewID screen) {
    using enum UIConstants::ScreenViewID;
    switch (screen) {
        // All steps of club creation share one title.
        case ClubCreationScreen:
        case ClubCreationManagerNameScreen:
        case ClubCreationClubNameScreen:
        case ClubCreationLogoSelectScreen:
        case ClubCreationHomeKitSelectScreen:
        case ClubCreationSummaryScreen:
        case ClubCreationTermsAndConditionsScreen:
            return "screen-name-club-creation";
        case ClubOverviewScreen:
            return "screen-name-club-overview";
        case SquadScreen:
            return "squad";
        case TacticsScreen:
            return "tactics";
        case FixtureResultsScreen:
            return "fixtures";
        case LeagueScreen:
            return "league";
        case TransfersScreen:
        case TransfersOverviewScreen:
            return "transfers";
        case DomesticCupScreen:
            return "domestic-cup";
        case ClubProfileScreen:
            return "screen-name-club-profile";
        case FinancesScreen:
            return "finances";
        case FacilitiesOverviewScreen:
            return "facilities";
        case ChampionsCupScreen:
            return "champions-cup";
        case AssistantManagerScreen:
            return "screen-name-assistant-manager";
        case TeamTrainingScreen:
            return "screen-name-team-training";
        case IndividualTrainingScreen:
            return "screen-name-individual-training";
        case ClubSponsorshipScreen:
            return "screen-name-sponsorship";
        case ClubHomeScreen:
            return "screen-name-club-home";
        case CompetitionOverview:
            return "screen-name-competition-overview";
        case NewsFeedScreen:
            return "screen-name-news-feed";
        case ObjectivesScreen:
            return "screen-name-objectives";
        case ShopScreen:
            return "shop";
        case EventLeaderboardScreen:
            return "screen-name-event-leaderboard";
        case TrainingOverviewScreen_Options:
            return "screen-name-training";
        case EventsScreen:
            return "screen-name-events";
        case ScoutingScreen:
            return "screen-name-scouting";
        case SpotlightScreen:
            return "screen-name-spotlight";
        default:
            return "";
    }
}

QString GetTabTitle(UIConstants::TabViewID tab) {
    return tab == UIConstants::TabViewID::TransfersScreen_BuyNow    ? "buy-now"
           : tab == UIConstants::TabViewID::TransfersScreen_Auction ? "auctions"
                                                                    : "";
}

QString GetModalTitle(UIConstants::ModalViewID modal) {
    return modal == UIConstants::ModalViewID::PlayerProfileModal ? "tut-playerprofile-playerprofile-title" : "";
}

}  // namespace Helpers
