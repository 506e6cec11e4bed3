// Texts in the player's language, looked up by key, and dates and numbers as that language writes them.
#pragma once

#include "ordered_map.h"
#include "preferences.h"
#include "reactive.h"

#include <QDateTime>
#include <QLocale>
#include <QString>
#include <QVariant>

using TextArguments = OrderedMap<QString, QVariant>;

// A name that is written from right to left gets marks, with which the words around it stay in their order.
QString Embedded(const QString& name);
// A text's named arguments stand in braces: "{number} days left".
QString FillIn(const QString& text, const TextArguments& arguments);

enum class DateFormat {
    LongDate,         // Friday March 01st 2024
    ShortDate,        // 01/03/2024
    MediumDate,       // Mar 01 2024
    MediumOrdinal,    // Fri 1st Mar
    LongOrdinal,      // Friday 1st March
    HoursMins12Hour,  // 06:30 PM, but 18:30 in German
    HoursMins24Hour,  // 18:30
    Countdown,        // 51:04:05 from now
};
enum class NumberFormat { Ordinal, Cardinal };  // 3rd, three

// In the selected language. The date is shown in the time zone that it has: see Clock::ToLocal.
QString FormatDateTime(const QDateTime& date, DateFormat format,
                       const QDateTime& now = QDateTime::currentDateTimeUtc());
QString FormatNumber(int number, NumberFormat format);

// A binding that reads a text follows the language by itself:
//
//   title.setBinding([this] { return texts.LocalizeAsync("squad"); });
//
// QML pages write Texts.of("squad").
class ILocalizer {
public:
    virtual ~ILocalizer() = default;
    // The text at once, whatever the name says; "##key##" for a missing one.
    virtual QString LocalizeAsync(const QString& key, const TextArguments& arguments = {}) = 0;
    QString LocalizeAsync(const QString& key, const QString& name, const QVariant& value) {
        return LocalizeAsync(key, TextArguments{{name, value}});
    }
    // A date alone needs no key.
    QString LocalizeAsync(const QString& key, const QDateTime& date, DateFormat format = DateFormat::ShortDate);
    QString LocalizeNumberAsync(int number, NumberFormat format);

    // Writes the text now and whenever the language changes, for as long as the subscription lives.
    using Write = std::function<void(const QString& text)>;
    [[nodiscard]] Subscription Localize(Write write, const QString& key, const TextArguments& arguments = {});
    [[nodiscard]] Subscription Localize(Write write, const QString& key, const QString& name, const QVariant& value) {
        return Localize(std::move(write), key, TextArguments{{name, value}});
    }
    // The text's argument "date" is the date as each language writes it.
    [[nodiscard]] Subscription Localize(Write write, const QString& key, const QDateTime& date,
                                        DateFormat format = DateFormat::ShortDate);

    // The code of the selected language, such as "en", and who wants to hear of it: at once and at every change.
    QString SelectedLocale() const { return selected; }
    [[nodiscard]] Subscription OnSelectedLocale(std::function<void(const QString& code)> tell) {
        return selected.Subscribe(std::move(tell));
    }

protected:
    Reactive<QString> selected{"en"};
};

// Reads the tables of assets/texts, one for each language. It starts in the one that the player chose, or else in the
// device's.
class Localizer : public ILocalizer {
public:
    explicit Localizer(Preferences& preferences);
    using ILocalizer::LocalizeAsync;
    QString LocalizeAsync(const QString& key, const TextArguments& arguments = {}) override;

    // The codes of all languages that have a table.
    static QStringList AvailableLocales();
    // "German", whatever the player reads: for those who evaluate the game.
    static QString EnglishName(const QString& code) { return QLocale::languageToString(QLocale(code).language()); }
    // A code without a table changes nothing.
    void SelectLocale(const QString& code);

private:
    void Use(const QString& code);

    Preferences& preferences;
    OrderedMap<QString, QString> table;
};
