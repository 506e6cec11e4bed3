// A club's starting eleven as its formation puts them, whichever club it is.
#pragma once

#include "Fetching.h"
#include "PitchUIComponent.h"

class Formation : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, formationName)
    SHOWN(QString, clubRating)
    SHOWN(QVariantMap, club)  // with its home kit
    SHOWN(QVariantMap, keeperKit)
    SHOWN_PART(PitchUIComponent, pitch)
    SHOWN_PART(Fetching, fetching)

public:
    Formation(Looks& looks, ClubState& clubs, IClubRepository& clubRepository, IPlayerRepository& players);

    // The last call counts.
    void Create(const QString& clubId);
    // Shown again.
    void Enter() { clubRepository.GetAverageRating(clubId); }

private:
    static constexpr int longestName = 10;

    int PlayerAt(const QString& id, int slot) const;
    void Introduce(PitchPlayerUI& man, int slot);
    Task<> Load();

    Looks& looks;
    ClubState& clubs;
    IClubRepository& clubRepository;
    IPlayerRepository& players;
    QString clubId;
    PitchUIComponent pitch{looks};
    Fetching fetching{"The formation", [this] { return Load(); }};
};
