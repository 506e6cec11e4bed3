// A club's eleven on the pitch, and everyone it has beside it.
#pragma once

#include "Formation.h"
#include "SquadTable.h"
#include "ViewModels.h"

class ClubProfile_SquadTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Formation, formation)
    SHOWN_PART(SquadTable, squad)

public:
    ClubProfile_SquadTabViewModel(BaseTabView& view, Formation& formation, SquadTable& squad)
        : BaseTabViewModel(view), formation(formation), squad(squad) {
        // Its average is known once all of them are.
        loaded = squad.OnInitComplete.Subscribe([&formation] { formation.Enter(); });
    }

    Task<> OnCreated(QString clubId);
    Task<> OnShown(QString clubId);
    void OnClose() override;

private:
    Formation& formation;
    SquadTable& squad;
    Subscription loaded;
};
