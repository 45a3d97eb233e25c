#pragma once

#include "master/missions/MissionMaster.h"
#include "shared/services/MissionRecords.h"

namespace Server {

class Call;
class Ledger;
struct Deed;
struct MissionGroupLog;

// The caller's progress in one group of missions in the present period: a day, a week, or the whole term of the group.
// A group consists of panels with missions, and the panels open step by step.
//
// Missions of later steps already count deeds, but their rewards can only be fetched when their step opens. Rewards
// that were not fetched by the end of the period are lost. There is one exception: if the period ended only because the
// clock ran ahead, the rewards can be fetched again once the clock is right. A completed panel stays completed, even if
// an update adds missions to it.
class GroupProgress {
public:
    // Returns the groups that are open at present, in the order of the table.
    static std::vector<GroupProgress> OfOpenGroups(Call& call);

    const MissionGroupMaster* Master() const { return _group; }

    // Counts the deed for the missions of the group. Tells the client which missions the deed has completed.
    void Count(const Deed& deed);
    // Adds what the player did before the server began to store deeds. `deeds` was found out from the player's other
    // data. It counts for all missions of the group, and also for missions that a later update adds.
    void Recall(const std::vector<Deed>& deeds);

    int ValueOf(const MissionDetailMaster* mission) const;
    // Returns the missions that are not completed yet, on all panels that are already open. Returns none if
    // the group belongs to a pass that the caller does not have.
    std::vector<const MissionDetailMaster*> PendingMissions() const;
    // Whether there are rewards that Receive() would grant.
    bool HasDue() const;
    Shared::Services::MissionStatus Status() const;

    // Grants the rewards that are due, and returns the state of all panels.
    Shared::Services::MissionGroup Receive(Ledger& ledger);

private:
    GroupProgress(Call& call, const MissionGroupMaster* group);

    MissionGroupLog& Log() const;
    void ChangePeriod(Date start);
    // Whether the group counts the caller's deeds. If the group belongs to a pass, it counts them only while the caller
    // has the pass. Rewards for missions that were completed before can still be fetched without the pass.
    bool TakesPart() const;
    bool Counts(const Deed& deed) const;
    std::vector<const MissionDetailMaster*> Missions() const; // sorted by step
    bool IsDone(const MissionPanelMaster* panel) const;
    // Returns the first step with a panel that is not completed. If all panels are completed, returns the last step.
    int Step() const;
    void NoteDonePanels();
    Shared::Services::MissionPanel ReceivePanel(const MissionPanelMaster* panel, bool pays, Ledger& ledger);

    Call& _call;
    const MissionGroupMaster* _group;
    std::vector<const MissionPanelMaster*> _panels; // sorted by step
};

} // namespace Server
