// Opens the player's mail program with a letter to those who make the game.
#pragma once

#include <QDesktopServices>
#include <QUrl>

inline void OpenMail(const QString& address, const QString& subject, const QString& body) {
    const auto escaped = [](const QString& text) { return QString::fromLatin1(QUrl::toPercentEncoding(text)); };
    QDesktopServices::openUrl(
        QUrl("mailto:" + address + "?subject=" + escaped(subject) + "&body=" + escaped(body), QUrl::StrictMode));
}
