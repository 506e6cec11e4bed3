// Small models to try validation with; no screen uses them.
#pragma once

#include "Validation.h"
#include "reactive.h"

#include <QStringList>

namespace Models {

// A User left as it is has a valid address but no aliases, so UserValidator reports it.
struct User {
    QString username = "player", email = "player@example.com";
    int numberVal = 26;
    QString avatarIcon;
    QStringList aliases;
    Reactive<QString> badgeSpirteRef{"Badge1"}, homeKitSpirteRef{"Badge1"}, awayKitSpirteRef{"Badge1"},
        stadiumSpirteRef{"Badge1"};

    // The result is dropped; a bad address shows only in the log.
    void Validate() const;
    static bool ValidateEmail(const QString& emailaddress);
};

struct Player {
    QString Name = "PlayerName";
    Reactive<int> Rating, Age, Condition;
    Reactive<QString> Value;
};

}  // namespace Models

// Its failures carry the name of the broken rule as their code, such as "EmailAddress", not the
// field's name.
class UserValidator : public BaseValidator<Models::User> {
public:
    UserValidator();
};
