/*
 * Keeps the board of the tactics editor in step with a back end: the line-up, the reserves, the
 * holders of the roles and the orders to the team. SetTacticsHandler has to come first and
 * Initialise second, which loads the players and binds the values that the rest reads. A change of
 * line-up, role or order goes to the handler in a detached task, and what is shown is then read
 * back from the handler. In places, the slots of the line-up come first and the reserves follow
 * from lineupSize on.
 */
#include "TacticsComponent.h"

#include "FailureText.h"
#include "FormationData.h"
#include "helpers/Helpers.h"
#include "log.h"

#include <set>

using Helpers::TacticsUsage;

static bool Starts(int slot) { return slot >= 0 && slot <= ClubData::STARTING_LINEUP_INDEX; }

TacticsComponent::TacticsComponent(ILocalizer& texts) : texts(texts) {
    using enum TacticsInstructionRole;
    std::vector<std::shared_ptr<RoleBox>> boxes;
    for (const auto role : {CAPTAIN, FK_RIGHT, CORNER_RIGHT, PEN_TAKER})
        boxes.push_back(
            std::make_shared<RoleBox>(role, [this](auto chosen, int playerId) { SetRole(chosen, playerId).Detach(); }));
    roles.Show(std::move(boxes));

    using enum TacticsInstructionType;
    std::vector<std::shared_ptr<InstructionsBox>> orderBoxes;
    for (const auto type : {tackling, passingStyle, tempo, pressing, mentality, attacking})
        orderBoxes.push_back(std::make_shared<InstructionsBox>(
            type, [this](auto chosen, const QString& value) { SetInstruction(chosen, value).Detach(); }));
    instructions.Show(std::move(orderBoxes));
}

void TacticsComponent::SetTacticsHandler(ITacticsHandler& backEnd, bool isMatchTactics) {
    handler = &backEnd;
    isMatch = isMatchTactics;
}

QVariantList TacticsComponent::GetFormations() {
    QVariantList all;
    for (const int id : FormationData::GetValidFormationIds()) {
        QVariantList outfield = Cells(id);
        outfield.removeFirst();
        all << QVariantMap{{"id", id}, {"name", FormationData::GetFormationName(id)}, {"places", outfield}};
    }
    return all;
}

// The lines of a formation keep equal distances, so that nobody hides another. Wing-backs have a line of their own:
// five in one are too many.
QVariantList TacticsComponent::Cells(int formation) {
    static constexpr double foremost = 8, defence = 1.55, sweeping = 0.25;
    const auto& eleven = FormationData::g_formations.at(formation);
    const auto line = [&](const std::array<int, 2>& cell) {
        const auto [column, row] = cell;
        // The cell beside a wide man, one step towards the middle. If somebody stands there in the
        // same row, the wide man counts as a wing-back and gets a line half a row further up.
        const std::array inside{column == 0 ? 1 : 5, row};
        const bool isWide = column == 0 || column == 6;
        const bool isWingBack = isWide && std::ranges::any_of(eleven, [&](auto& slot) { return slot.pos == inside; });
        return isWingBack ? row + 0.5 : std::max(row, 2);
    };
    std::set<double> lines;
    for (std::size_t slot = 1; slot < eleven.size(); ++slot) lines.insert(line(eleven[slot].pos));
    // At least two lines are needed, or this divides by zero. Rows 2, 5 and 8 give three lines and
    // a step of 6.45 / 2 = 3.225, so they are drawn at 1.55, 4.775 and 8.
    const double step = (foremost - defence) / double(lines.size() - 1);
    QVariantList cells{QVariant(QVariantList{3, 0})};
    for (std::size_t slot = 1; slot < eleven.size(); ++slot) {
        const auto [column, row] = eleven[slot].pos;
        const auto number = std::distance(lines.begin(), lines.find(line(eleven[slot].pos)));
        // Columns are mirrored, 0 becoming 6. A central man in a row below 2 shares the line of
        // row 2 but is drawn 0.25 behind it, at 1.30.
        cells << QVariant(QVariantList{6 - column, defence + double(number) * step - (row < 2 ? sweeping : 0)});
    }
    return cells;
}

TacticsPlayer* TacticsComponent::Find(int playerId) const {
    const auto found = std::ranges::find(players, playerId, [](auto& player) { return player->Record().PlayerId; });
    return found == players.end() ? nullptr : found->get();
}

Task<> TacticsComponent::Initialise() {
    const QString name = handler->GetFormation();
    // An unknown name is reported but doesn't stop the loading, because the binding below falls
    // back to a default id.
    if (!FormationData::GetFormationIdByName(name))
        handler->OnError(QString("Formation not found. %1 %2").arg(name).arg(formation.value()));
    formation.setBinding([this] { return FormationData::GetFormationIdOrDefault(handler->GetFormation()); });

    const auto records = co_await handler->PopulatePlayers();
    std::vector<std::shared_ptr<TacticsPlayer>> next;
    for (const auto& record : records) {
        const auto known =
            std::ranges::find(players, record->PlayerId, [](auto& player) { return player->Record().PlayerId; });
        // A player who is already known keeps his object and only gets the new record, so pointers
        // to him stay good.
        if (known == players.end()) {
            next.push_back(std::make_shared<TacticsPlayer>(record));
        } else {
            (*known)->Show(record);
            next.push_back(*known);
        }
        auto* player = next.back().get();
        player->misfit.setBinding([this, player] {
            const auto& cells = FormationData::g_formations.at(formation);
            return Starts(player->slot) ? Misfit(*player, cells[player->slot].pos) : 0;
        });
        player->captain.setBinding([this, player] {
            return handler->GetRoles().Of(TacticsInstructionRole::CAPTAIN) == player->Record().PlayerId;
        });
    }
    players.swap(next);  // the old ones go when no list shows them any longer
    lineup.setBinding([this] { return handler->GetLineUp(); });
    // A squad changes slot by slot: it is looked at when all of them are done.
    lineupChanged = lineup.Subscribe(
        [this](auto&) { QMetaObject::invokeMethod(this, [this] { Arrange(); }, Qt::QueuedConnection); });
    Arrange(true);
    orders.setBinding([this] { return handler->GetInstructions(); });
    ordersChanged = orders.Subscribe([this](const auto& now) {
        for (const auto& box : instructions) box->RefreshInstruction(InstructionOf(now, box->type));
    });
    holders.setBinding([this] {
        std::vector<int> ids;
        for (const auto& box : roles) ids.push_back(HolderOf(*box));
        return ids;
    });
    holdersChanged = holders.Subscribe([this](auto&) { ShowRoles(); });
    // Comes last because it needs the players and the line-up: a holder who doesn't start is
    // replaced, and the new one is saved.
    refreshRoles();
}

// Who leaves the line-up takes the place of whoever came from there. Read anew, the best of the reserves stand first.
void TacticsComponent::Arrange(bool anew) {
    QList<TacticsPlayer*> next;
    // An id that nobody here has goes in as null, so that the index in the list stays the slot.
    for (const int id : lineup.value()) next << Find(id);
    next.resize(lineupSize);
    if (!isMatch) {
        QList<TacticsPlayer*> coming;
        const auto before = anew ? QList<TacticsPlayer*>() : places.value().mid(lineupSize);
        for (const auto& player : players)
            if (!next.contains(player.get()) && !before.contains(player.get()) && !player->Record().ListedAuction)
                coming << player.get();
        std::ranges::stable_sort(coming, std::greater(), [](auto* player) { return player->rating.value(); });
        // With reserves A, B, C and X leaving the line-up for B, the list becomes A, X, C. If B
        // only filled a gap, nobody is coming and it closes up to A, C.
        for (auto* reserve : before) {
            if (!next.first(lineupSize).contains(reserve))
                next << reserve;
            else if (!coming.isEmpty())
                next << coming.takeFirst();
        }
        next += coming;
    }
    for (const auto& player : players) {
        const auto slot = next.indexOf(player.get());
        // indexOf gives -1 for a player on neither part of the list, and reserves lie at
        // lineupSize or beyond: both end up with slot -1.
        player->slot = slot < lineupSize ? int(slot) : -1;
        player->Record().LineupIndex = player->slot;
    }
    places = next;
    ShowRoles();
}

QList<int> TacticsComponent::fits(TacticsPlayer* player) const {
    QList<int> all;
    for (int slot = 0; slot < lineupSize; ++slot) {
        const auto* there = At(slot);
        // Not shown to anybody: the answer is only a mark for each slot, 0 for a fit, 1 or 2 for a
        // misfit and 3 for one he can't take.
        QString reason;
        if (there == player)
            all << 0;
        else if (there ? !CanSwap(*player, *there, reason) : !CanFill(*player, slot))
            all << 3;
        else
            all << (Starts(slot) ? Misfit(*player, FormationData::g_formations.at(formation)[slot].pos) : 0);
    }
    return all;
}

int TacticsComponent::Misfit(const TacticsPlayer& player, const std::array<int, 2>& cell) {
    const int grade = FormationData::GetOutOfPositionGrade(player.Record().MultiPosition, cell);
    return grade == 0 ? 0 : grade < 15 ? 1 : 2;
}

bool TacticsComponent::CanSwap(const TacticsPlayer& a, const TacticsPlayer& b, QString& reason) const {
    const auto &one = a.Record(), &other = b.Record();
    if (handler->CheckPositionsCanSwap(reason, one.PlayerId, other.PlayerId, a.TacticsArea(), b.TacticsArea(),
                                       one.SubbedOff, other.SubbedOff, one.IsSentOff, other.IsSentOff))
        return true;
    // These replace the back end's reason, and the later line wins: somebody both substituted and
    // sent off is reported as sent off.
    if (one.SubbedOff || other.SubbedOff) reason = texts.LocalizeAsync("player-swap-failure-7");
    if (one.IsSentOff || other.IsSentOff) reason = texts.LocalizeAsync("player-swap-failure-8");
    return false;
}

// Only somebody from outside the line-up can fill a gap in it: anyone else would leave one.
bool TacticsComponent::CanFill(const TacticsPlayer& player, int slot) const {
    const auto& his = player.Record();
    // Slot 0 is the goal: only a goalkeeper may fill it, and he may fill no other starting slot.
    // The bench takes both kinds.
    return player.slot < 0 && (!Starts(slot) || his.IsGK() == (slot == 0)) && !his.IsInjured && !his.IsSuspended &&
           !his.ListedAuction;
}

bool TacticsComponent::drop(TacticsPlayer* dragged, TacticsPlayer* target, int slot) {
    if (!dragged || dragged == target || (!target && !CanFill(*dragged, slot))) return false;
    // A used player can only trade places with another used one, so he can't go into a gap either.
    if (dragged->used && !(target && target->used)) return false;
    if (QString reason; target && !CanSwap(*dragged, *target, reason)) {
        if (!reason.isEmpty()) handler->OnError(reason);
        return false;
    }
    const int from = dragged->slot, id = dragged->Record().PlayerId, other = target ? target->Record().PlayerId : -1;
    const int to = target ? target->slot.value() : slot;
    // The order of the reserves exists only on this board, so the back end isn't told.
    if (from < 0 && to < 0) {
        auto next = places.value();
        next.swapItemsAt(next.indexOf(dragged), next.indexOf(target));
        places = next;
        return true;
    }
    // With a reserve involved, the first pair is who comes in and the slot he gets, the second who
    // goes out and -1. Reserve 20 and player 7 in slot 3 give {20, 3, 7, -1}, whichever was
    // dragged; for a gap the third number is -1 too. Within the line-up, 7 in slot 3 and 9 in slot
    // 5 give {7, 3, 9, 5}.
    SwapLineupPlayer(from < 0 ? TacticsPlayerSwapEvent{id, to, other, -1}
                     : to < 0 ? TacticsPlayerSwapEvent{other, from, id, -1}
                              : TacticsPlayerSwapEvent{id, from, other, to})
        .Detach();
    // Doesn't wait for the answer: if the line-up changes again later, the subscription made in
    // Initialise arranges the board once more.
    Arrange();
    return true;
}

Task<> TacticsComponent::SwapLineupPlayer(TacticsPlayerSwapEvent change) {
    EngineLog.Debug(QString("%1\n%2\n------\n%3\n%4")
                        .arg(change.playerSource)
                        .arg(change.lineUpSource)
                        .arg(change.playerDestination)
                        .arg(change.lineUpDestination));
    try {
        co_await handler->OnLineUpChange(change.lineUpSource, change.playerSource, change.lineUpDestination,
                                         change.playerDestination);
        // Reached only when the change went through. A starter who left may have held a role, so
        // the roles are checked anew.
        handler->ForceTutorial();
        refreshRoles();
    } catch (const std::exception& failure) {
        handler->OnError(texts.LocalizeAsync("tactics-player-swap-error") + FailureText(failure, texts));
    }
}

// By the back end's own word: what it takes back reaches the board only a moment later.
std::vector<TacticsPlayer*> TacticsComponent::Starters() const {
    std::vector<TacticsPlayer*> starters;
    const auto ids = handler->GetLineUp();
    // Missing slots and unknown ids are passed over, so there may be fewer than eleven starters,
    // or none.
    for (int slot = 0; Starts(slot) && slot < int(ids.size()); ++slot)
        if (auto* player = Find(ids[slot])) starters.push_back(player);
    return starters;
}

void TacticsComponent::refreshRoles() {
    QStringList reset;
    for (const auto& box : roles) {
        if (box->Setup(Starters(), HolderOf(*box))) continue;
        reset << texts.LocalizeAsync(box->nameKey);
        // Setup returns false only with a replacement already in the box, so the holder isn't null
        // here.
        SetRole(box->role, box->holder.value()->Record().PlayerId).Detach();
    }
    if (reset.isEmpty()) return;
    const QString names = reset.size() == 1 ? reset[0] : " " + reset.join(",  ");
    handler->OnError(texts.LocalizeAsync("tactics-roles-reset", "roles", names));
}

Task<> TacticsComponent::SetRole(TacticsInstructionRole role, int playerId) {
    try {
        co_await handler->OnRoleChange(role, playerId);
    } catch (const std::exception& failure) {
        handler->OnError(FailureText(failure, texts));
    }
    // Runs after a failure too, to bring the box back from the player it showed early to the one
    // who holds the role.
    ShowRoles();
}

void TacticsComponent::ShowRoles() {
    // The result isn't used: saving a replacement from here would lead back through SetRole, which
    // ends by calling this.
    for (const auto& box : roles) box->Setup(Starters(), HolderOf(*box));
}

// What was refused at once has changed nothing that the box could follow.
Task<> TacticsComponent::SetInstruction(TacticsInstructionType type, QString value) {
    co_await handler->OnInstructionsChange(type, value);
    for (const auto& box : instructions)
        if (box->type == type) box->RefreshInstruction(InstructionOf(handler->GetInstructions(), type));
}

void TacticsComponent::SetPlayerAsInjured(int slot, bool enabled) {
    // Changes the record only, without telling the back end. CanFill then keeps an injured player
    // out of a gap.
    if (auto* player = At(slot)) player->Record().IsInjured = enabled;
}
void TacticsComponent::SetPlayerAsBooked(int slot) {
    if (auto* player = At(slot)) player->Record().IsBooked = true;
}
void TacticsComponent::SetPlayerAsSentOff(int slot) {
    if (auto* player = At(slot)) player->Record().IsSentOff = true;
}
void TacticsComponent::SetPlayersFitness(int playerId, float fitness) {
    // Found by id and not by slot, so it also reaches players outside the line-up.
    if (auto* player = Find(playerId)) player->Record().Fitness = fitness;
}
