// A player's proof to the game server: a short-lived token, and one that lives longer and buys new ones.
#pragma once

#include "Wire.h"

class Session {
public:
    // Nothing when a token is missing or no token at all.
    static std::optional<Session> Restore(const QString& token, const QString& refreshToken);

    const QString& Token() const { return tokens.Token; }
    const QString& RefreshToken() const { return tokens.RefreshToken; }
    const QString& UserId() const { return claims.UserId; }
    const QString& Username() const { return claims.Username; }
    bool HasExpired(Moment at) const { return at >= FromUnixSeconds(claims.Expires); }
    bool HasRefreshExpired(Moment at) const { return at >= FromUnixSeconds(refreshExpires); }
    // An hour before the session ends, or half an hour before it can't be renewed any longer.
    bool IsDueForRenewal(Moment now) const;

private:
    Session() = default;
    Wire::Session tokens;
    Wire::TokenClaims claims;
    qint64 refreshExpires = 0;
};
