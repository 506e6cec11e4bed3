/*
 * Makes filler names from word lists, strips blanks or tags from texts, and words days, counts,
 * scores, competitions and stadiums in the player's language. The localized ones pick a key by the
 * value and pass numbers and names along as named arguments. The word lists are split once, at
 * their first use, and kept.
 */
#include "helpers/HelperTexts.h"

#include "clubs/ClubData.h"
#include "helpers/Helpers.h"
#include "numbers.h"

#include <QRegularExpression>
#include <QStringList>

namespace HelperStrings {

static QStringList Split(const char* words) { return QString(words).split(' '); }

// First names and surnames share one list and a single word is picked, so either may come out.
QString RandomName(RandomSource& random) {
    static const auto names = Split(
        "Adam Alice Amy Anna Ben Beth Carl Chloe Clara Colin Daisy Dan Diana Edwin Ella Emma Eric Fay Fred George "
        "Grace Hannah Harry Helen Ian Iris Jack Jane Joan John Kate Leo Lucy Mark Mary Nina Oliver Paul Rose Sam "
        "Archer Baker Barnes Bell Bishop Brook Carter Clark Cole Cook Cooper Dean Dixon Fisher Ford Foster Fox Gardner "
        "Grant Green Hall Hill Hunt King Lane Marsh Mason Mills Moore Parker Porter Reed Shaw Stone Turner Walker Ward "
        "Webb Wood Young");
    return random.Pick(names);
}

QString RandomCity(RandomSource& random) {
    static const auto beginnings = Split(
        "Alder Amber Ash Bram Brook Cald Clay Corn Crow Dun East Elm Fair Fern Glen Green Hart Hazel Holm King Lang "
        "Mel North Oak Red Stan Thorn West Whit Win Wood");
    static const auto endings = Split("bury by ford ham port ton");
    // Two separate picks are joined: "Ash" and "ford" make "Ashford".
    return random.Pick(beginnings) + random.Pick(endings);
}

QString RandomCompany(RandomSource& random) {
    static const auto beginnings = Split("Alto Brio Calo Dura Evo Fero Juno Kilo Luma Nova Orbi Pavo Sola Vero");
    static const auto endings = Split("dyne lux tec works");
    return random.Pick(beginnings) + random.Pick(endings);
}

// Blanks between words go too, as do tabs and line breaks: "a b " becomes "ab".
QString RemoveWhiteSpace(QString text) {
    return text.removeIf([](QChar letter) { return letter.isSpace(); });
}

// A name may stand between such brackets too, so only what is a tag goes.
QString PlainText(QString text) {
    // The word boundary ends the tag's name: "<b>" and "<color=red>" match, while "<bob>" stays,
    // since a letter follows its b.
    static const QRegularExpression tag("</?(sprite|color|size|b|i)\\b[^>]*>");
    return text.replace("<br>", "\n").remove(tag);
}

QString DayText(ILocalizer& texts, const QDateTime& day, DateFormat format) {
    const QString pattern = texts.LocalizeAsync(format == DateFormat::LongDate      ? "day-with-year"
                                                : format == DateFormat::LongOrdinal ? "day-long"
                                                                                    : "day-short");
    return pattern.isEmpty() ? FormatDateTime(day, format) : Culture().toString(day, pattern);
}

QString NearDayText(ILocalizer& texts, const QDateTime& day, const QDateTime& today) {
    // Counts calendar days, not hours. Today is 0 and gets its weekday too; 7 ahead would share
    // today's weekday, so from there on, and for days past, the date is written.
    const auto ahead = today.date().daysTo(day.date());
    return Culture().toString(day, ahead >= 0 && ahead < 7 ? "dddd" : texts.LocalizeAsync("day-and-month"));
}

QString DaysText(ILocalizer& texts, int days) {
    return days == 1 ? texts.LocalizeAsync("one-day") : texts.LocalizeAsync("number-of-days-days", "number", days);
}

QString ScoreText(ILocalizer& texts, int home, int away) {
    return texts.LocalizeAsync("score", {{"home", home}, {"away", away}});
}

QString PointsText(ILocalizer& texts, qint64 points) {
    return points == 1 ? texts.LocalizeAsync("points-one") : texts.LocalizeAsync("points-amount", "points", points);
}

QString CompetitionText(ILocalizer& texts, GWDConstants::CompetitionType type) {
    const QString key = Helpers::GetCompetitionTypeLocalizationString(type);
    // An empty key never reaches the localizer.
    return key.isEmpty() ? QString() : texts.LocalizeAsync(key);
}

QString StadiumText(ILocalizer& texts, const QString& club, const QString& stadium) {
    // Only a stadium that equals the name made from its club is reworded; one with another name is
    // shown as it stands.
    return !club.isEmpty() && stadium == AutomaticStadiumName(club) ? texts.LocalizeAsync("stadium-of", "club", club)
                                                                    : stadium;
}

}  // namespace HelperStrings
