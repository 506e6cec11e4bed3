/*
 * Puts together a player's names for display, judges his position, contract and retirement, and
 * changes his injury, suspension and development entries. The shortened names share one helper,
 * and questions about time get their moment from the caller.
 */
#include "players/Player.h"

#include "helpers/PlayerPosition.h"

#include <QTextBoundaryFinder>

using Helpers::PlayerPosition;

// The first characters of a text, as its reader counts them.
static QString Start(const QString& text, int count) {
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    while (count-- > 0 && finder.toNextBoundary() >= 0) {
    }
    // Stepping past the end leaves the position at -1, which means the whole text: "Stone" with 3
    // gives "Sto", with 9 "Stone".
    return text.left(finder.position() < 0 ? text.size() : finder.position());
}

static QString WithInitial(const Player& player, const char* between) {
    const QString forename = player.Forename, surname = player.Surname;
    return forename.isEmpty() ? surname : Start(forename, 1) + between + surname;
}

QString Player::GetFullName() const { return Forename.Get() + ' ' + Surname.Get(); }
QString Player::GetShortName() const { return WithInitial(*this, ". "); }
QString Player::GetShortenedFullName() const { return WithInitial(*this, "."); }
QString Player::GetShortenedFullNameWithLimit(int characterLimit) const {
    // The limit counts the initial and its dot but not the two dots added: with 6, "K.Stone"
    // becomes "K.Ston..", with 7 it stays whole.
    const QString name = GetShortenedFullName(), start = Start(name, characterLimit);
    return start == name ? name : start + "..";
}

bool Player::IsGK() const { return Plays(PlayerPosition(Position.Get()), PlayerPosition::GK); }
bool Player::IsOutOfContract(Moment now) const {
    const Moment end = GetContractEnd();
    // Without the first test a missing contract would pass for an endless one, as both give
    // noMoment. A contract that ends exactly now still runs.
    return !Contract || (end != noMoment && end < now);
}
bool Player::IsRetiring(Moment date) const {
    const Moment retirement = RetirementDate;
    return retirement != noMoment && retirement <= date;
}

void Player::AddInjury() { Statuses.Status.Injury.Set(true, InjurySeverity::None, InjuryTypes::None, noMoment); }
void Player::RemoveInjury() { Statuses.Status.Injury.Set(false, InjurySeverity::None, InjuryTypes::None, noMoment); }
void Player::RemoveSuspension(Moment now) { Statuses.Status.Suspension.Set(false, noMoment, now); }
void Player::AddDevelopmentHistory(const QString& fixtureId, std::shared_ptr<PlayerDevelopmentDelta> history) {
    FixtureDevelopmentDelta.Set(fixtureId, std::move(history));
}
