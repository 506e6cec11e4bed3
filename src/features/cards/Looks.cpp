/*
 * Turns clubs, players and inventory items into the maps of colours, names and marks that the
 * pages draw from. A look answers at once with what the state holds and asks for the rest in the
 * background: Club through LoadClub, FindPlayer through AskFor and LoadPlayers. Both loads wait
 * for the next frame, and the sets of ids on their way keep one thing from being asked for twice
 * at the same time. When the data arrives, bindings that read the state can look again.
 */
#include "Looks.h"

#include "Inks.h"
#include "PositionHelpers.h"
#include "log.h"
#include "settings/AttributeColors.h"

namespace {

// The colours and the pattern of a cosmetic item; its icon names the rest: "sash", "shield plain pine".
QVariantMap Colours(const InventoryItem& item) {
    return {{"first", Helpers::HexToColour(item.primaryColour)},
            {"second", Helpers::HexToColour(item.secondaryColour)}};
}

// How his card is printed, from plain paper to black; 4 is the special print. See PlayerPicture.
int Grade(const Player& player) {
    static const QStringList prints{"bronze", "silver", "gold", "special", "purple"};
    // A player of an unknown kind gets the card of a usual one.
    const int kind = player.InceptionType, usual = 1;
    const float rating = player.Rating;
    QString backing = AttributeColorsSO::GetPlayerCardBackingFromRating(rating, kind);
    if (backing.isNull()) backing = AttributeColorsSO::GetPlayerCardBackingFromRating(rating, usual);
    // The part after the first underscore counts: gold gives 2, and a name that isn't in prints
    // gives -1.
    return static_cast<int>(prints.indexOf(backing.section('_', 1)));
}

// The computer's clubs share five items of the inventory. So that nobody takes one for another, each is drawn with a
// badge of its own and in the badge's colours: whoever has another name looks different.
struct Print {
    const char *first, *second;
};
constexpr Print prints[] = {
    {"#7a1f2b", "#f2d9a0"}, {"#1d4e89", "#ffffff"}, {"#f0c419", "#1b1b1b"}, {"#2e6f40", "#ffffff"},
    {"#5b2a86", "#f4c95d"}, {"#b3202c", "#ffffff"}, {"#0e7c7b", "#f9f1dc"}, {"#e2711d", "#16324f"},
    {"#8ecae6", "#12355b"}, {"#16181d", "#e8e2d0"}, {"#b23a6e", "#f7e3ea"}, {"#16324f", "#e4572e"},
    {"#f4f1ea", "#b3202c"}, {"#3f2b1d", "#e9b872"}, {"#a7c957", "#1e2a12"}, {"#ffffff", "#1d4e89"}};
constexpr const char* outlines[] = {"shield", "round", "heater", "diamond", "plaque", "pennant"};
constexpr const char* charges[] = {"pine",  "anchor", "tower", "star",  "sun",
                                   "wheel", "key",    "waves", "crown", "bridge"};
constexpr const char* patterns[] = {"plain",   "stripes", "sash",     "hoops",      "halves", "band",
                                    "chevron", "pale",    "quarters", "pinstripes", "cross"};

QVariantMap OwnLook(const ClubData& club, bool atHome) {
    constexpr int names = 50;  // that such clubs have
    // Widened before qAbs, since the smallest int has no positive counterpart; the result lies
    // between 0 and 49.
    const int number = static_cast<int>(qAbs(qint64(club.Hash)) % names);
    const auto of = [](const auto& list, int index) { return QString(list[index % std::size(list)]); };
    const auto& [first, second] = prints[number % std::size(prints)];
    const QVariantMap colours{{"first", QColor(first)}, {"second", QColor(second)}};
    QVariantMap badge = colours, look = colours;
    // The lists wrap at different lengths, so clubs that share colours differ elsewhere: 1 and 17
    // both get the second print and a round outline, but 1 has a star and stripes, 17 a tower and
    // a chevron.
    badge.insert({{"outline", of(outlines, number + number / 6)},
                  {"pattern", "plain"},
                  {"charge", of(charges, 3 * number + number / int(std::size(prints)))}});
    look.insert({{"badge", badge}, {"kit", of(patterns, number)}});
    // The badge is already in look, so it keeps its colours when the kit's are swapped.
    if (!atHome) look.insert({{"first", colours["second"]}, {"second", colours["first"]}, {"kit", "band"}});
    return look;
}

}  // namespace

QVariantMap Looks::Badge(const QString& badgeId) const {
    const auto item = inventory.GetItemFromFullInventoryById(badgeId);
    if (!item) return {{"outline", "shield"}, {"pattern", "halves"}};
    const QStringList parts = item->spriteName.Get().split(' ');
    QVariantMap badge = Colours(*item);
    badge.insert({{"outline", parts.value(0)}, {"pattern", parts.value(1)}, {"charge", parts.value(2)}});
    return badge;
}

QVariantMap Looks::Kit(const QString& kitId) const {
    const auto item = inventory.GetItemFromFullInventoryById(kitId);
    if (!item) return {};
    QVariantMap kit = Colours(*item);
    kit["kit"] = item->spriteName.Get();
    return kit;
}

QVariantMap Looks::Club(const QString& clubId, bool atHome) {
    if (clubId.isEmpty()) return {};
    const auto club = clubs.GetClubByID(clubId);
    // Left empty for an unknown club, which keeps the next condition from reading club->Name
    // through null.
    const QString kit = !club ? "" : atHome ? club->HomeKitId.Get() : club->AwayKitId.Get();
    // insert tells whether the id is new, so the many bindings that ask for one club start a
    // single load.
    if ((kit.isEmpty() || club->Name.Get().isEmpty()) && clubsOnTheirWay.insert(clubId).second)
        LoadClub(clubId).Detach();
    if (!club) return {{"id", clubId}};
    // A computer's club whose badge isn't the generated one is drawn from the inventory like a
    // manager's.
    const bool isUsual = club->IsBot && club->BadgeId.Get() == ClubState::GenerateBotBadge(clubId, club->Hash);
    QVariantMap look = isUsual ? OwnLook(*club, atHome) : Kit(kit);
    look.insert({{"id", clubId}, {"name", club->Name.Get()}});
    if (isUsual) return look;
    // Whose manager can't be asked for wears what a computer's club would.
    const QString badge = club->BadgeId;
    if (!kit.isEmpty()) look["badge"] = Badge(badge.isEmpty() ? ClubState::GenerateBotBadge(clubId) : badge);
    return look;
}

QVariantMap Looks::Guest(const QString& clubId, const QString& hostId) {
    const auto away = Club(clubId, false), own = Club(clubId), host = Club(hostId);
    const auto clashes = [&](const QVariantMap& kit) {
        return !Inks::differ(kit["first"].value<QColor>(), host["first"].value<QColor>());
    };
    // The away kit stays unless it clashes with the host's and the home kit doesn't. If both
    // clash, or the host's colours aren't known yet, the guests wear the away kit.
    return host.contains("first") && clashes(away) && !clashes(own) ? own : away;
}

QVariant Looks::Viewer(const QString& clubId) {
    // One viewer for each club, owned by the map; callers get a bare pointer to it, so entries
    // mustn't be removed while a page may still use one.
    auto& viewer = viewers[clubId];
    if (!viewer) {
        viewer = std::make_unique<BadgeViewer>();
        viewer->club.setBinding([this, clubId] { return Club(clubId); });
    }
    return QVariant::fromValue(viewer.get());
}

// In the next frame, since nobody may change what a binding is just reading.
Task<> Looks::LoadClub(QString clubId) {
    co_await loop.NextFrame();
    const bool wasKnown = clubs.HasClub(clubId);
    try {
        co_await clubRepository.GetName(clubId);
        co_await clubRepository.GetBadge(clubId, nullptr);
        co_await clubRepository.GetKits(clubId, nullptr);
    } catch (const std::exception& error) {
        Log.Error("How club " + clubId + " looks can't be told: " + error.what());
    }
    // After a failure too, so that the next look can ask again.
    clubsOnTheirWay.erase(clubId);
    // Somebody else may have brought it meanwhile.
    if (!wasKnown && clubs.HasClub(clubId)) Club(clubId);
}

std::shared_ptr<Player> Looks::FindPlayer(int playerId) {
    // Empty slots come as -1 and must not be asked for.
    if (playerId <= 0) return nullptr;
    if (const auto* known = players.GetData().Players.Find(playerId)) return *known;
    AskFor(playerId);
    return nullptr;
}

void Looks::AskFor(int playerId) {
    if (!playersOnTheirWay.insert(playerId).second) return;
    wantedPlayers.push_back(playerId);
    // The first id starts the load and the others asked for before the next frame join it, so
    // eleven unknown players make one request.
    if (wantedPlayers.size() == 1) LoadPlayers().Detach();
}

Task<> Looks::LoadPlayers() {
    co_await loop.NextFrame();
    // Emptied before the request, so ids wanted while it runs begin a batch of their own.
    const auto ids = std::exchange(wantedPlayers, {});
    try {
        co_await playerRepository.GetBulkPlayers(ids);
    } catch (const std::exception& error) {
        Log.Error(QString("%1 players can't be told: %2").arg(ids.size()).arg(error.what()));
    }
    for (const int id : ids) playersOnTheirWay.erase(id);
}

QVariantMap Looks::Face(const Player& player) {
    const QVariantMap club = Club(player.OwnerId.Get().value_or(""));
    const QString photo = player.PhotoFileName;
    return {{"photo", photo.isEmpty() ? photo : pictures.PictureUrl(player.PlayerInstanceId, ImageType::Player, photo)},
            {"skin", player.SkinColour.Get()},
            {"hair", player.HairColour.Get()},
            {"cut", player.HairStyle.Get()},
            {"beard", player.FacialHair.Get()},
            {"club", club}};
}

QVariantMap Looks::Picture(const Player& player) {
    QStringList marks;
    if (player.IsInjured()) marks << "injury";
    if (player.IsSuspended()) marks << "suspended";
    const bool isFree = player.OwnerId.Get().value_or("").isEmpty();
    // A free player has no club whose contract could have run out, so he gets no such mark.
    if (!isFree && player.IsOutOfContract(clock.Now())) marks << "contract";
    if (player.ListedAuction || player.Status == PlayerAvailability::TransferListed) marks << "gavel";
    return {{"face", Face(player)},
            {"rating", player.Rating.Get()},
            {"grade", Grade(player)},
            {"place", Place(player.Position)},
            {"marks", marks},
            {"flag", flags.Get(player.CountryID)},
            {"name", player.GetFullName()},
            {"short", player.GetShortName()},
            {"age", player.Age.Get()}};
}

QString Looks::Place(int position) const {
    using Helpers::PlayerPosition;
    const QString exact = Helpers::PositionToLocalizationString(PlayerPosition(position));
    if (exact != "N/A") return texts.LocalizeAsync(exact);
    static constexpr const char* groups[] = {"pos-gk", "pos-defender", "pos-midfielder", "pos-forward"};
    // Indexed by the basic position, which must lie between 0 and 3. A position of 0 or less gives
    // an empty text.
    return position > 0 ? texts.LocalizeAsync(groups[PositionHelpers::GetPlayerBasicPosition(position)]) : QString();
}
