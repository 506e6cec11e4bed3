/*
 * Keeps the records of a knockout ladder, keyed by round from 1, and mirrors them into the
 * elements that are drawn. Build lays out empty ties, merges what was passed and makes a column
 * for each round; later updates change the records first and then redraw the ties concerned
 * through Show. UpdateTournamentData checks and merges whole rounds for both Build and
 * RefreshDataAndDisplay, while UpdateFixture replaces a single record. Texts and badges are
 * bindings, so the localizer and the clock have to outlive the elements.
 */
#include "TournamentBuilder.h"

#include "helpers/HelperTexts.h"
#include "log.h"

#include <set>

void TournamentFixtureElement::RefreshUI(const TournamentFixtureData& data, ILocalizer& texts, const Clock& clock) {
    // What the callback reads may change or come later.
    const auto show = [&data](ShownValue<QVariant>& side, const QString& club, const QString& name) {
        if (club.isEmpty()) return void(side = QVariant());
        // Holds copies, because the binding may run after the record it was made from has been
        // overwritten.
        side.setBinding([club, name, look = data.OnSetBadgeCallback] {
            QVariantMap face = look ? look(club).toMap() : QVariantMap();
            // Set after the callback, so the id and a known name from the tie replace what the
            // callback put there.
            face["id"] = club;
            if (!name.isEmpty()) face["name"] = name;
            return QVariant(face);
        });
    };
    id = data.fixtureID;
    show(home, data.team1ID, data.team1Name);
    show(away, data.team2ID, data.team2Name);
    played = data.status != TournamentMatchStatus::ToPlay;
    // A finished match that is level without penalties has no winner: 2:2 gives -1, but 2:2 with
    // penalties at 4:3 gives 0. The test is needed because FirstIsWinner counts a level score for
    // the second side.
    const bool isDecided =
        data.status == TournamentMatchStatus::Finished && (data.penalties || data.score[0] != data.score[1]);
    won = !isDecided ? -1 : data.FirstIsWinner() ? 0 : 1;
    goals = {data.score[0], data.score[1]};
    shots = data.penalties ? QList<int>{data.penaltiesScore[0], data.penaltiesScore[1]} : QList<int>();
    const auto write = [&](ShownValue<QString>& text, DateFormat format) {
        // Clears the text, or an element that is refreshed would keep the former date.
        if (data.fixtureDateTime == noMoment) return void(text = QString());
        text.setBinding([&texts, format, kickOff = clock.ToLocal(data.fixtureDateTime)] {
            return texts.LocalizeAsync("", kickOff, format);
        });
    };
    write(date, DateFormat::ShortDate);
    write(when, DateFormat::HoursMins12Hour);
}

TournamentBuilder::TournamentBuilder(ILocalizer& texts, const Clock& clock) : texts(texts), clock(clock) {
    trophy = "trophy";
    swipingAllowed = true;
}

void TournamentBuilder::Build(TournamentSize size, const TournamentRounds& passedData) {
    // The column names read their rounds in data by reference, so the columns are dropped before
    // data is cleared.
    rounds.Clear();
    winner = "";
    data.clear();
    // Ties halve down to the final: _16 has the value 2, so 2 << 2 gives 8 ties in round 1, then
    // 4, 2 and 1 in rounds 2 to 4.
    for (int ties = 2 << static_cast<int>(size), key = 1; ties > 0; ties /= 2, ++key)
        data[key].fixtureData.resize(ties);
    // The columns are already cleared, so after a refusal IsBuildingComplete stays false.
    if (!UpdateTournamentData(passedData)) return;

    std::vector<std::shared_ptr<TournamentRoundElement>> columns;
    for (const auto& [key, round] : data) {
        auto column = std::make_shared<TournamentRoundElement>();
        column->name.setBinding([this, &round = round] { return Title(round); });
        column->ties.Show(round.fixtureData, [this](const TournamentFixtureData& tie) {
            auto element = std::make_shared<TournamentFixtureElement>();
            element->RefreshUI(tie, this->texts, clock);
            return element;
        });
        columns.push_back(std::move(column));
    }
    rounds.Show(std::move(columns));
    // Only now, since ShowDay writes into the columns that were just shown.
    for (const auto& [key, round] : data) ShowDay(key);
    // Shows the final once more, because the winner is set in Show and not by the elements' own
    // RefreshUI.
    Show(static_cast<int>(data.size()), 0);
}

QString CupRoundText(ILocalizer& texts, int clubs) {
    switch (clubs) {
        case 2:
            return texts.LocalizeAsync("competitions-round-final");
        case 4:
            return texts.LocalizeAsync("competitions-round-semi-final");
        case 8:
            return texts.LocalizeAsync("competitions-round-quarter-final");
        case 16:
        case 32:
        case 64:
            return texts.LocalizeAsync(QString("competitions-round-%1").arg(clubs));
        default:
            return {};
    }
}

QString TournamentBuilder::Title(const TournamentRoundData& round) const {
    // Each tie stands for two clubs: 4 ties make 8, the quarter-final. With 64 ties, 128 has no
    // text of its own and the round's own name is used.
    const QString name = CupRoundText(texts, 2 * static_cast<int>(round.fixtureData.size()));
    return name.isEmpty() ? round.roundName : name;
}

void TournamentBuilder::ShowDay(int round) {
    const auto& ties = data.at(round).fixtureData;
    // The topmost tie with a date speaks for the whole round; without one the label is emptied.
    const auto set = std::ranges::find_if(ties, [](const auto& tie) { return tie.fixtureDateTime != noMoment; });
    auto& day = rounds.shown.value()[round - 1]->day;
    if (set == ties.end()) return void(day = QString());
    day.setBinding([this, kickOff = set->fixtureDateTime] {
        return HelperStrings::NearDayText(texts, clock.ToLocal(kickOff), clock.ToLocal(clock.Now()));
    });
}

bool TournamentBuilder::UpdateTournamentData(const TournamentRounds& passed) {
    if (passed.size() > data.size()) {
        Log.Error("Passed Data is larger than current tournament");
        return false;
    }
    for (const auto& [key, round] : passed) {
        auto& known = data.at(key);
        if (round.fixtureData.size() > known.fixtureData.size()) {
            Log.Error(QString("Passed data round %1 fixture data is larger than the round accepts").arg(key));
            return false;
        }
        known.roundName = round.roundName;
        // Overwrites from the top and leaves the rest: three ties passed for a round of four keep
        // the fourth as it was.
        std::ranges::copy(round.fixtureData, known.fixtureData.begin());
    }
    // Find returns the first match for an id, so no two ties may share one. Only -1 may repeat, as
    // it stands for a match not yet drawn.
    std::set<int> ids;
    for (const auto& [key, round] : data)
        for (const auto& tie : round.fixtureData) {
            if (tie.fixtureID != -1 && !ids.insert(tie.fixtureID).second)
                throw std::invalid_argument("two ties of the ladder are the same match");
            // The last tie that names a club decides.
            if (!tie.usersClubID.isEmpty()) own = tie.usersClubID;
        }
    return true;
}

void TournamentBuilder::RefreshDataAndDisplay(const TournamentRounds& newData) {
    if (newData.empty()) return Log.Warn("Attempted to refresh tournament with null or empty data");
    if (!UpdateTournamentData(newData)) return;
    for (const auto& [key, round] : newData)
        for (std::size_t i = 0; i < round.fixtureData.size(); ++i) Show(key, i);
    for (const auto& [key, round] : newData) ShowDay(key);
}

void TournamentBuilder::UpdateFixture(int id, const TournamentFixtureData& next) {
    const auto place = Find(id);
    // An id that isn't on the ladder is ignored without a log entry.
    if (!place) return;
    data.at(place->round).fixtureData[place->index] = next;
    Show(place->round, place->index);
}

void TournamentBuilder::Show(int round, std::size_t index) {
    const auto& tie = data.at(round).fixtureData[index];
    const auto& columns = rounds.shown.value();
    // Without columns the record is kept and nothing is drawn.
    if (round > columns.size()) return;
    columns[round - 1]->ties.shown.value()[static_cast<qsizetype>(index)]->RefreshUI(tie, texts, clock);
    // The last column is the final, so only its finished tie names the winner.
    if (round == columns.size() && tie.status == TournamentMatchStatus::Finished) winner = tie.GetWinnerName();
}

std::optional<TournamentBuilder::Place> TournamentBuilder::Find(int fixtureId) const {
    // Otherwise -1 would find the first place that has no match yet.
    if (fixtureId == -1) return std::nullopt;
    for (const auto& [key, round] : data)
        for (std::size_t i = 0; i < round.fixtureData.size(); ++i)
            if (round.fixtureData[i].fixtureID == fixtureId) return Place{key, i};
    return std::nullopt;
}

// The pointer leads into data itself: an update changes what it shows, and Build makes it invalid.
const TournamentFixtureData* TournamentBuilder::GetFixtureDataByID(int id) const {
    const auto place = Find(id);
    return place ? &data.at(place->round).fixtureData[place->index] : nullptr;
}

void TournamentBuilder::SnapToSpecificIndex(int index, bool scrollOnTheY) {
    // Stored before the signal, so that a listener can fetch it at once with takeSnap, and a
    // ladder drawn later still finds it.
    snapIndex = index;
    snapsToClub = scrollOnTheY;
    emit snapAsked();
}
