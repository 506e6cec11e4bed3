/*
 * Rebuilds a session from its two stored tokens and says when it should be renewed. The user and
 * both expiry times are read out of the tokens themselves, so nothing else has to be kept.
 */
#include "Session.h"

#include "log.h"

using namespace std::chrono_literals;

namespace {

// The claims are the part before the first dot, JSON text in URL-safe base64.
Wire::TokenClaims ReadClaims(const QString& token) {
    const QByteArray claims = token.toUtf8().split('.').first();
    const auto text =
        QByteArray::fromBase64Encoding(claims, QByteArray::Base64UrlEncoding | QByteArray::AbortOnBase64DecodingErrors);
    return FromJsonText<Wire::TokenClaims>(*text);
}

}  // namespace

std::optional<Session> Session::Restore(const QString& token, const QString& refreshToken) {
    if (token.isEmpty() || refreshToken.isEmpty()) return {};
    try {
        Session session;
        session.tokens = {token, refreshToken};
        session.claims = ReadClaims(token);
        session.refreshExpires = ReadClaims(refreshToken).Expires;
        return session;
    } catch (const JsonError&) {
        Log.Warn("A session's token can't be read.");
        return {};
    }
}

// A session that ends at 13:00 is due from 12:00 on, that moment included.
bool Session::IsDueForRenewal(Moment now) const { return HasExpired(now + 1h) || HasRefreshExpired(now + 30min); }
