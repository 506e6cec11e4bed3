/*
 * Looks up texts in the table of the selected language, fills in their arguments, and writes
 * dates, countdowns and numbers as that language does. Localizer chooses a language when it is
 * made and later through SelectLocale; both go through Use, which loads the table, sets the
 * culture and then the selected code. The formatting functions know the language only from the
 * culture, so they depend on that step. The Localize methods pass their results to a callback
 * whenever OnSelectedLocale calls them.
 */
#include "localizer.h"

#include "json.h"
#include "log.h"
#include "numbers.h"

#include <QDir>

namespace {

const QString tables = ":/texts/";

// The selected language is also the one in which numbers are written.
QString Language() { return Culture().name().section('_', 0, 0); }

QString EnglishSuffix(int number) {
    static constexpr const char* suffixes[] = {"th", "st", "nd", "rd"};
    // 11 to 13 are exceptions in every hundred: 112 takes "th", 122 takes "nd". Zero and negative
    // numbers take "th" as well.
    const bool teen = number % 100 >= 11 && number % 100 <= 13;
    return suffixes[number > 0 && !teen && number % 10 <= 3 ? number % 10 : 0];
}

QString DaySuffix(int day) {
    const QString language = Language();
    if (language == "en") return EnglishSuffix(day);
    if (language == "de") return day == 1 ? "er" : day % 10 == 3 ? "ter" : ".";
    if (language == "fr") return day == 1 ? "er" : "e";
    if (language == "nl") return day == 1 ? "ste" : "e";
    if (language == "es" || language == "pt") return "º";
    if (language == "tr") return ".";
    if (language == "th") return "";
    if (language == "id" || language == "ms") return QString(" ke-%1").arg(day);
    return "th";
}

// Hours aren't carried over into days: 90061 seconds give 25:01:01.
QString CountdownText(qint64 seconds) {
    const auto part = [](qint64 value) {
        return (value < 0 ? "-" : "") + QString::number(std::abs(value)).rightJustified(2, '0');
    };
    return QStringList{part(seconds / 3600), part(seconds / 60 % 60), part(seconds % 60)}.join(':');
}

// The quotes keep {orn} from being read as part of the pattern; FormatDateTime puts the day's
// suffix in its place.
QString Pattern(DateFormat format) {
    switch (format) {
        case DateFormat::LongDate:
            return "dddd MMMM dd'{orn}' yyyy";
        case DateFormat::ShortDate:
            return "dd/MM/yyyy";
        case DateFormat::MediumDate:
            return "MMM dd yyyy";
        case DateFormat::MediumOrdinal:
            return "ddd d'{orn}' MMM";
        case DateFormat::LongOrdinal:
            return "dddd d'{orn}' MMMM";
        case DateFormat::HoursMins12Hour:
            return Language() == "de" ? "HH:mm" : "hh:mm AP";
        case DateFormat::HoursMins24Hour:
            return "HH:mm";
        case DateFormat::Countdown:
            break;
    }
    EngineLog.Warn(QString("Format '%1' not found. Using default.").arg(static_cast<int>(format)));
    return Culture().dateFormat().remove(" dddd");
}

}  // namespace

// The two characters are Unicode's isolates. They keep a name written from right to left from
// reordering the text around it.
QString Embedded(const QString& name) {
    const bool isFromRight = std::ranges::any_of(
        name, [](QChar letter) { return letter.direction() == QChar::DirR || letter.direction() == QChar::DirAL; });
    return isFromRight ? QChar(0x2068) + name + QChar(0x2069) : name;
}

// With name = Ann, "Hi {name}, {x}" becomes "Hi Ann, {x}": a placeholder without an argument stays
// as written, and so does the rest after an unclosed brace. Values are not searched for
// placeholders themselves.
QString FillIn(const QString& text, const TextArguments& arguments) {
    QString filled;
    qsizetype at = 0;
    while (at < text.size()) {
        const auto open = text.indexOf('{', at), close = text.indexOf('}', open + 1);
        if (open < 0 || close < 0) break;
        const auto* value = arguments.Find(text.mid(open + 1, close - open - 1));
        filled += QStringView(text).mid(at, (value ? open : close + 1) - at);
        if (value) filled += Embedded(value->toString());
        at = close + 1;
    }
    filled += QStringView(text).mid(at);
    return filled;
}

QString FormatDateTime(const QDateTime& date, DateFormat format, const QDateTime& now) {
    if (format == DateFormat::Countdown) return CountdownText(now.msecsTo(date) / 1000);
    // The suffix goes in after formatting, because letters such as the d in "nd" would otherwise
    // be taken for pattern.
    return Culture().toString(date, Pattern(format)).replace("{orn}", DaySuffix(date.date().day()));
}

QString FormatNumber(int number, NumberFormat format) {
    const QString digits = QString::number(number), language = Language();
    if (format == NumberFormat::Ordinal) {
        if (language == "en") return digits + EnglishSuffix(number);
        return digits + (language == "de" ? "." : language == "es" ? "º" : "");
    }
    static const QHash<QString, QStringList> words{
        {"en", {"one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"}},
        {"de", {"eins", "zwei", "drei", "vier", "fünf", "sechs", "sieben", "acht", "neun", "zehn"}},
        {"es", {"uno", "dos", "tres", "cuatro", "cinco", "seis", "siete", "ocho", "nueve", "diez"}}};
    // Both lookups fall back: 3 gives "three" in English, while 0, 11 or a language without words
    // here gives the digits.
    return words.value(language).value(number - 1, digits);
}

// The key plays no part here; the result is the formatted date alone.
QString ILocalizer::LocalizeAsync(const QString&, const QDateTime& date, DateFormat format) {
    static_cast<void>(SelectedLocale());  // lets bindings follow the language
    return FormatDateTime(date, format);
}

QString ILocalizer::LocalizeNumberAsync(int number, NumberFormat format) {
    static_cast<void>(SelectedLocale());
    return FormatNumber(number, format);
}

// The key and arguments are copied into the callback, but the localizer is held by plain pointer
// and must outlive the subscription.
Subscription ILocalizer::Localize(Write write, const QString& key, const TextArguments& arguments) {
    return OnSelectedLocale([=, this](const QString&) { write(LocalizeAsync(key, arguments)); });
}

// The date is formatted inside the callback, so that it follows the language along with the text
// around it.
Subscription ILocalizer::Localize(Write write, const QString& key, const QDateTime& date, DateFormat format) {
    return OnSelectedLocale(
        [=, this](const QString&) { write(LocalizeAsync(key, "date", FormatDateTime(date, format))); });
}

Localizer::Localizer(Preferences& preferences) : preferences(preferences) {
    const QStringList available = AvailableLocales();
    const QStringList wanted{preferences.GetText("SelectedLocale"), QLocale::system().name().section('_', 0, 0), "en"};
    // The saved choice comes before the system's language. A table for "en" must exist, since the
    // search has to find something.
    Use(*std::ranges::find_if(wanted, [&](auto& code) { return available.contains(code); }));
}

QStringList Localizer::AvailableLocales() {
    QStringList codes = QDir(tables).entryList({"*.json"}, QDir::Files, QDir::Name);
    return codes.replaceInStrings(".json", "");
}

void Localizer::SelectLocale(const QString& code) {
    // Selecting the current language again neither reloads the table nor saves the preferences.
    if (code == SelectedLocale() || !AvailableLocales().contains(code)) return;
    // Throws if the table can't be read or parsed, and then the choice isn't saved.
    Use(code);
    preferences.Set("SelectedLocale", code);
    preferences.Save();
}

// The new table and culture are in place before anyone hears of the change.
void Localizer::Use(const QString& code) {
    table = FromJsonText<decltype(table)>(ReadFile(tables + code + ".json"));
    SetCulture(QLocale(code == "en" ? "en_GB" : code));  // else 5 January would be 1/5/27
    selected = code;
}

QString Localizer::LocalizeAsync(const QString& key, const TextArguments& arguments) {
    // Read ahead of the lookup and not just for the warning: bindings follow the language through
    // it.
    const QString locale = SelectedLocale();
    // Without arguments the text goes out as it stands, braces included.
    if (const QString* text = table.Find(key)) return arguments.empty() ? *text : FillIn(*text, arguments);
    Log.Warn("Localization error: Entry is null for key=" + key + ", locale=" + locale);
    // A missing entry shows up on the screen as its key between the signs, instead of failing.
    return "##" + key + "##";
}
