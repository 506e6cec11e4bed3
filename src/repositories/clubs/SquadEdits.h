// The player's edits of their squad on the way to the server. Each shows at once and is sent by itself, one after
// another, on top of what the server has. When it refuses one, the squad becomes what the server has with the edits
// that still wait.
#pragma once

#include "clubs/ClubDataMappers.h"
#include "clubs/ClubService.h"

class SquadEdits : public TaskOwner {
public:
    using Change = std::function<void(Squad&)>;

    SquadEdits(IClubService& service, const ClubState& clubs) : service(service), clubs(clubs) {}

    // Fails as the server's refusal, once it is undone.
    Task<> Make(QString clubId, Change change);
    // The squad was read anew while edits are under way: they stay on top.
    void SquadWasRead(const QString& clubId);
    int Saved() const { return saved; }  // how many the server has taken

private:
    struct Edit {
        Change change;
        Answer<> over;
    };
    void Show(const QString& clubId) const;

    IClubService& service;
    const ClubState& clubs;
    ServerSquadV2BaseDataMapper mapper;
    std::vector<std::shared_ptr<const Edit>> underWay;
    int saved = 0;
    Squad accepted;  // what the server has, while edits are under way
};
