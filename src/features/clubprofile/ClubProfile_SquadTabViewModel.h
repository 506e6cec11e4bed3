// A club's eleven on the pitch, and everyone it has beside it.
#pragma once

#include "Formation.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"

// A player, or the heading of a group of them.
class SquadListRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its tab")
    SHOWN(QString, heading)
    SHOWN(QString, place)
    SHOWN(QString, name)
    SHOWN(double, rating)
    SHOWN(int, age)
    SHOWN(QString, value)
};

class ClubProfile_SquadTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Formation, formation)
    SHOWN_ROWS(SquadListRow, squad)

public:
    ClubProfile_SquadTabViewModel(BaseTabView& view, Formation& formation, Looks& looks, ClubState& clubs,
                                  ILocalizer& texts, const MonetaryFormatter& money)
        : BaseTabViewModel(view), formation(formation), looks(looks), clubs(clubs), texts(texts), money(money) {}

    Task<> OnShown(QString clubId);

private:
    void AddGroup(std::vector<std::shared_ptr<SquadListRow>>& rows, const char* heading, const std::vector<int>& ids);

    Formation& formation;
    Looks& looks;
    ClubState& clubs;
    ILocalizer& texts;
    const MonetaryFormatter& money;
};
