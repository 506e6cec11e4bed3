// A row in a list of roles: somebody from outside the line-up, and the parts that he could play.
#pragma once

#include "TacticsPlayer.h"
#include "TacticsRules.h"

class RolesModalPlayer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    SHOWN(QString, PlayerName)
    SHOWN(QString, PreferredRole)
    SHOWN(QString, RoleDescription)
    SHOWN(QString, PositionAcronym)
    SHOWN(QString, RatingsDisplay)
    SHOWN(QStringList, RoleDropdown)
    SHOWN(int, selectedRole)
    SHOWN(bool, PendingTactics)

public:
    void InitPlayer(TacticsPlayer* player) {
        if (player->slot < 0) myPlayer = player;
    }
    int PlayerID() const { return myPlayer ? myPlayer->Record().PlayerId : -1; }
    void PopulateDropdown() {
        QStringList names;
        for (const auto role : RolesForPlayer) names << TacticsRules::GetRoleName(role);
        RoleDropdown = names;
        selectedRole = 0;
    }
    Q_INVOKABLE void selectRole(int role) {
        selectedRole = role;
        RoleDescription = QString();  // it told of another one
    }

    std::vector<TacticsRules::PlayerRoles> RolesForPlayer;

private:
    QPointer<TacticsPlayer> myPlayer;
};
