/*
 * Ties what a place shows to the player, the training ground and the translations through
 * bindings, so these values are worked out from their sources. Drill and gains are put in later
 * from outside. SetDrill empties the gains, so ShowGains has to come after it.
 */
#include "IndividualTrainingPlayerSlot.h"

IndividualTrainingPlayerSlot::IndividualTrainingPlayerSlot(std::shared_ptr<::Player> player,
                                                           const TrainingGround& ground, Looks& looks,
                                                           ILocalizer& texts)
    : Player(std::move(player)), texts(texts) {
    picture.setBinding([this, &looks] { return looks.Picture(*Player); });
    injured.setBinding([this] { return Player->IsInjured(); });
    boosts.setBinding([this, &ground] { return ground.BoostsFor(*Player); });
    // His potential is tested first, so a listed player who has also reached it reads only about
    // that. With neither, the text is empty.
    hindrance.setBinding([this, &texts] {
        if (Player->HasReachedPotential()) return texts.LocalizeAsync("individualtraining-drills-potential-reached");
        return Player->ListedAuction ? texts.LocalizeAsync("individualtraining-drills-listed") : QString();
    });
}

void IndividualTrainingPlayerSlot::SetDrill(std::shared_ptr<TrainingDrill> drill) {
    Drill = std::move(drill);
    gains = QVariantList();
    if (Drill)
        work.setBinding([this, key = Drill->NameKey.Get()] { return texts.LocalizeAsync(key); });
    else
        work = "";
}

void IndividualTrainingPlayerSlot::ShowGains(std::vector<TrainingGain> values) {
    gains.setBinding([this, values = std::move(values)] {
        QVariantList shown;
        for (const auto& [key, now, then, most] : values)
            shown << QVariant(QVariantList{texts.LocalizeAsync(key), now, then, most});
        return shown;
    });
}

void IndividualTrainingPlayerSlot::PopulatePositionTraining(const QString& position) {
    // This has to come first: SetDrill blanks the work text too, and would wipe out the position
    // bound below.
    SetDrill(nullptr);
    work.setBinding([this, position] { return texts.LocalizeAsync("training-position", "position", position); });
}
