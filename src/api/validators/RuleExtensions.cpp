/*
 * Supplies the checks for profanity, special characters and list sizes that validators add as
 * rules. InitializeProfanityList fills a word list shared by the whole process, and ProfanityCheck
 * looks words up in it when a text is validated, not when the rule is made. The list therefore has
 * to be read before the first validation, but may come after the rules.
 */
#include "RuleExtensions.h"

#include "json.h"
#include "log.h"

#include <QRegularExpression>
#include <QSet>

namespace RuleExtensions {

namespace {

// Unset means that no list has been read yet, which differs from a list without words.
std::optional<QSet<QString>> profanityList;  // in folded case

bool IsClean(const QString& text) {
    if (!profanityList) {
        EngineLog.Warn(
            "Profanity check called before list was initialized. "
            "Call RuleExtensions.InitializeProfanityList() first.");
        // Without a list every text passes, and each check logs the warning.
        return true;
    }
    // Whole words are compared, so a listed word inside a longer one isn't found. "Dark_Horse
    // F.C." becomes "dark", "horse", "f" and "c".
    static const QRegularExpression wordDelimiters(R"([ ,.;:!?"'()\[\]{}\n\r\t\-_])");
    const auto words = text.toCaseFolded().split(wordDelimiters, Qt::SkipEmptyParts);
    return std::none_of(words.begin(), words.end(), [](const QString& word) { return profanityList->contains(word); });
}

}  // namespace

void InitializeProfanityList(const QString& base64EncodedJson) {
    // A failed attempt leaves the list unset, so another call may still succeed after it.
    if (profanityList) return EngineLog.Warn("Profanity list is already initialized.");
    if (base64EncodedJson.trimmed().isEmpty())
        return EngineLog.Error("Input Base64 string for profanity list is null or empty. Cannot initialize.");
    // By default Qt skips characters that aren't Base64; with this option they make the decoding
    // fail.
    const auto decoded =
        QByteArray::fromBase64Encoding(base64EncodedJson.toUtf8(), QByteArray::AbortOnBase64DecodingErrors);
    if (!decoded) return EngineLog.Error("Base64 decoding failed for profanity list: the text is no Base64");
    try {
        const auto list = ParseJson(*decoded);
        if (list.is_null())
            return EngineLog.Error("Failed to deserialize profanity list JSON content after Base64 decoding.");
        QSet<QString> words;
        // Folded just as IsClean folds the text, or the lookup would miss words. Blank entries are
        // dropped, and words that differ only in case become one.
        for (const auto& word : FromJson<std::vector<QString>>(list))
            if (const auto trimmed = word.trimmed(); !trimmed.isEmpty()) words.insert(trimmed.toCaseFolded());
        // Set only once the whole list has been read, so an error halfway leaves no partial list.
        profanityList = std::move(words);
    } catch (const JsonError& error) {
        return EngineLog.Error(QString("Error parsing profanity list JSON after Base64 decoding: ") + error.what());
    }
    EngineLog.Info(QString("Profanity list initialized with %1 words.").arg(profanityList->size()));
}

Check<QString> ProfanityCheck() { return {IsClean, "{PropertyName} contains profanity.", "ProfanityCheck"}; }

Check<QString> SpecialCharacterCheck() {
    return {[](const QString& text) {
                // Whole code points are needed: a letter beyond the first 65536 takes two QChars,
                // and neither half counts as a letter. An empty text passes.
                const auto characters = text.toUcs4();
                return std::all_of(characters.begin(), characters.end(), [](char32_t character) {
                    // Many scripts write their vowels as signs on the letters.
                    const auto category = QChar::category(character);
                    const bool isSign = category == QChar::Mark_NonSpacing || category == QChar::Mark_SpacingCombining;
                    return QChar::isLetter(character) || isSign || QChar::isDigit(character) ||
                           QChar::isSpace(character);
                });
            },
            "{PropertyName} contains invalid special characters.", "SpecialCharacterCheck"};
}

Check<QStringList> ListMustBeInRange(int min, int max) {
    // Both ends belong to the range. RuleFor puts the arguments into the message.
    return {[min, max](const QStringList& list) { return list.size() >= min && list.size() <= max; },
            "{PropertyName} must be between {MinElement} and {MaxElement} in size.",
            "ListMustBeInRange",
            {{"MinElement", QString::number(min)}, {"MaxElement", QString::number(max)}}};
}

}  // namespace RuleExtensions
