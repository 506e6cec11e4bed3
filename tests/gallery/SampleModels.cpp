/*
 * Gives the gallery's small widgets something to show: running countdowns, a paged list and a name
 * box that refuses names under three characters.
 */
#include "SampleModels.h"

SampleModels::SampleModels() {
    season.StartCountdown(9 * 86400 + 3 * 3600.);
    offer.StartCountdown(2 * 3600 + 4 * 60 + 9.);
    last.StartCountdown(9.);
    // Fourteen matchdays make five pages, the last with two.
    results.SetMaxEntriesPerPage(3);
    QVariantList scores;
    for (int day = 1; day <= 14; ++day) scores << QString("Matchday %1").arg(day);
    results.Initialise(scores);
    clubName.validate = [](const QString& name) { return name.size() < 3 ? "club-creation-validation-minimum" : ""; };
}
