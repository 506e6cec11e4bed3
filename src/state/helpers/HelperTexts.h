// Texts that many pages write, filler texts, and what is left of a text without its blanks or its tags.
#pragma once

#include "core/GWDConstants.h"
#include "localizer.h"
#include "random.h"

namespace HelperStrings {

QString RandomName(RandomSource& random);
QString RandomCity(RandomSource& random);
QString RandomCompany(RandomSource& random);
QString RemoveWhiteSpace(QString text);
// Rich texts carry icons and colours as tags: "for <sprite=5>316K". Labels show plain words.
QString PlainText(QString text);

// A day as the language writes it. Where the tables have a pattern of its own, that goes before the format's.
QString DayText(ILocalizer& texts, const QDateTime& day, DateFormat format);
// One of the coming six days by its name, any other by its date: "Saturday", "8 November".
QString NearDayText(ILocalizer& texts, const QDateTime& day, const QDateTime& today);
QString DaysText(ILocalizer& texts, int days);                                   // "1 day", "5 days"
QString ScoreText(ILocalizer& texts, int home, int away);                        // "2–1", in German "2:1"
QString PointsText(ILocalizer& texts, qint64 points);                            // "1 point", "5 points"
QString CompetitionText(ILocalizer& texts, GWDConstants::CompetitionType type);  // "Domestic cup"; none for an event
// A ground that bears its club's name does so in the player's language.
QString StadiumText(ILocalizer& texts, const QString& club, const QString& stadium);

}  // namespace HelperStrings
