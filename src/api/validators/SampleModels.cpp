/*
 * Shows two ways to check the sample user: ValidateEmail tests one address and logs a failure,
 * while UserValidator collects every broken rule.
 */
#include "SampleModels.h"

#include "RuleExtensions.h"
#include "log.h"

namespace Models {

void User::Validate() const { ValidateEmail(email); }

bool User::ValidateEmail(const QString& emailaddress) {
    // EmailAddress lets a null text pass, so null is refused separately.
    const bool isAddress = !emailaddress.isNull() && EmailAddress().holds(emailaddress);
    if (!isAddress) EngineLog.Error("The text is no e-mail address.");
    return isAddress;
}

}  // namespace Models

UserValidator::UserValidator() {
    RuleFor(&Models::User::email, "Email", NotNull());
    RuleFor(&Models::User::email, "Email", NotEmpty());
    RuleFor(&Models::User::email, "Email", EmailAddress());
    const Check<QStringList> notEmpty{[](const QStringList& list) { return !list.isEmpty(); },
                                      "{PropertyName} is empty.", "NotEmpty"};
    // An empty list breaks both alias rules, since 0 is below 1; four aliases break only the
    // second.
    RuleFor(&Models::User::aliases, "Aliases", notEmpty);
    RuleFor(&Models::User::aliases, "Aliases", RuleExtensions::ListMustBeInRange(1, 3));
}
