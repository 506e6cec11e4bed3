/*
 * Takes a name from the first letter to the server's reply. edit writes it into the founding's
 * answer, and the bindings for name, rules and ready follow. finish and Next both go through
 * Check, which calls the subclass's Save and shares one task between callers with the same text.
 * The reply ends up in refusal and saved, which in turn change the last rule.
 */
#include "NameSteps.h"

#include "Region.h"
#include "log.h"
#include "one_at_a_time.h"
#include "validators/InputValidation.h"

NameStep::NameStep(BaseScreenView& view, Navigator& navigator, Founding& founding, ILocalizer& texts,
                   const QString& code, const char* lastRule, Reactive<QString>& answer)
    : FoundingStep(view, navigator, founding), texts(texts), code(code), answer(answer) {
    name.setBinding([&answer] { return answer.Get(); });
    rules.setBinding([this, lastRule] { return Rules(lastRule); });
    ready.setBinding(
        [this] { return !InputValidation::CheckForError(InputValidation::Validate(this->code, name), this->code); });
}

// Each rule is open, kept or broken. A broken one says what is wrong. Nobody breaks a rule by not having written yet.
QVariantList NameStep::Rules(const char* lastRule) const {
    enum State { Open, Kept, Broken };
    const QString text = name;
    const auto failures = InputValidation::Validate(code, text);
    const auto rule = [&](const char* key, QStringList messages, State otherwise) {
        for (const auto& failure : failures) {
            // Drops the first three parts between hyphens and keeps the rest whole:
            // "a-b-c-manager-profanity" becomes "manager-profanity".
            const QString message = failure.ErrorMessage.section('-', 3);
            if (failure.ErrorCode != code || !messages.contains(message)) continue;
            // Until Check sets written, a name that is too short leaves the rule open and shows
            // the rule's own text. One that is too long is broken at once.
            const bool isUnfinished = !written && (message == "empty" || message == "minimum");
            return QVariantMap{{"text", texts.LocalizeAsync(isUnfinished ? key : failure.ErrorMessage)},
                               {"state", isUnfinished ? Open : Broken}};
        }
        return QVariantMap{{"text", texts.LocalizeAsync(key)}, {"state", text.isEmpty() ? Open : otherwise}};
    };
    // A club name keeps this rule by passing the validation. A manager's name also has to be saved
    // first, because only the server knows whether it is taken.
    auto last = rule(lastRule, {"manager-profanity", "club-profanity"}, saved || code == "ClubName" ? Kept : Open);
    // The server's refusal replaces whatever the local check found, until the next edit clears it.
    if (const QString why = refusal; !why.isEmpty()) last = {{"text", why}, {"state", Broken}};
    return {rule("founding-rule-length", {"empty", "minimum", "maximum"}, Kept),
            rule("founding-rule-letters", {"special"}, Kept), last};
}

void NameStep::edit(const QString& text) {
    // The same text again must not undo a name that is already saved.
    if (text == name) return;
    written = false;
    saved = false;
    refusal = QString();
    answer = text;
}

// The end of the writing and the button may both ask for the same name: it is sent once.
Task<bool> NameStep::Check(QString text) {
    // Raised before the check of ready, so that a name too short to send now shows its broken
    // rule.
    written = true;
    if (!ready) co_return false;
    // A name that was saved keeps its task, so asking again with the same text gives the old reply
    // without a new request.
    if (!sent || sentName != text) {
        sentName = text;
        sent = Save(text);
    }
    const QString why = co_await *sent;
    if (sentName == text && !why.isEmpty()) sent.reset();  // the next try asks again
    // The text may have changed during the wait. If "Ann" was sent and "Anna" stands there now,
    // the reply for "Ann" is left out of the rules.
    if (name == text) {
        refusal = why;
        saved = why.isEmpty();
    }
    co_return saved;
}

Task<> NameStep::Next() {
    // Stays in place across the wait, so next() ignores further presses meanwhile.
    const Raised flag(busy);
    if (co_await Check(name)) Go(1);
}

// The server says so in English, whatever the player speaks.
static bool SaysThatTheNameIsTaken(const QString& reply) {
    return QString(reply).remove(' ').compare("Usernameisalreadyinuse.", Qt::CaseInsensitive) == 0;
}

QString WhyNameIsRefused(const std::optional<QString>& reply, ILocalizer& texts) {
    // An empty result means success. No reply at all gets a text of its own, a taken name the
    // translated one, and any other reply is shown as the server wrote it.
    if (reply == "ok") return QString();
    if (!reply) return texts.LocalizeAsync("founding-name-not-saved");
    return SaysThatTheNameIsTaken(*reply) ? texts.LocalizeAsync("username-in-use") : *reply;
}

Task<QString> ClubCreationManagerNameScreenViewModel::Save(QString name) {
    // Stays without a value if the call throws, which WhyNameIsRefused reports as not saved.
    std::optional<QString> reply;
    try {
        reply = co_await users.SaveUsername(user.GetUserId(), name, {}, {}, RegionOfDevice(), {}, {});
    } catch (const std::exception& error) {
        Log.Error(error.what());
    }
    co_return WhyNameIsRefused(reply, texts);
}

Task<QString> ClubCreationClubNameScreenViewModel::Save(QString name) {
    try {
        // Both calls share one outcome: if either throws, the name counts as not saved, and the
        // next try repeats both.
        co_await clubs.SaveName(user.GetUserId(), name);
        co_await liveOps.UpdateProperties({}, {{"club_name", name}}, true);
        co_return QString();
    } catch (const std::exception& error) {
        Log.Error(error.what());
        co_return "Error saving club name";
    }
}
