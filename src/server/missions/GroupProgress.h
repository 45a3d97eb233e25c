#pragma once

#include "master/missions/MissionMaster.h"
#include "shared/services/MissionRecords.h"

namespace Server {

class Call;
class Ledger;
struct Deed;
struct MissionGroupLog;

// The caller's progress in one group of missions during the present period: a day, a week, or the group's whole term.
// Rewards that were not fetched by the end of a period are lost, unless the clock was wrong and the period comes back.
// The missions of later steps count from the start, but are paid only when their step opens. A panel that was completed
// once stays completed, even if an update adds missions to it.
class GroupProgress {
public:
    // Returns the groups that are open at present, in the order of the table.
    static std::vector<GroupProgress> OfOpenGroups(Call& call);

    const MissionGroupMaster* Master() const { return _group; }

    // Counts the deed for the missions of the group, and announces to the client those that it completes.
    void Count(const Deed& deed);
    // Counts deeds from the time before deeds were stored, so that they count for missions that are added later.
    void Recall(const std::vector<Deed>& deeds);

    int ValueOf(const MissionDetailMaster* mission) const;
    // Returns the missions of the open steps that are not completed yet.
    std::vector<const MissionDetailMaster*> PendingMissions() const;
    // Whether Receive() would grant anything.
    bool HasDue() const;
    Shared::Services::MissionStatus Status() const;

    // Grants the rewards that are due, and returns the state of all panels.
    Shared::Services::MissionGroup Receive(Ledger& ledger);

private:
    GroupProgress(Call& call, const MissionGroupMaster* group);

    MissionGroupLog& Log() const;
    void ChangePeriod(Date start);
    // Whether the group counts what the caller does. If the group belongs to a pass, it counts nothing without the
    // pass. Missions that were completed before are paid all the same.
    bool TakesPart() const;
    bool Counts(const Deed& deed) const;
    std::vector<const MissionDetailMaster*> Missions() const; // sorted by step
    bool IsDone(const MissionPanelMaster* panel) const;
    // Returns the first step that has an open mission, or the last step if there is none.
    int Step() const;
    void NoteDonePanels();
    Shared::Services::MissionPanel ReceivePanel(const MissionPanelMaster* panel, bool pays, Ledger& ledger);

    Call& _call;
    const MissionGroupMaster* _group;
    std::vector<const MissionPanelMaster*> _panels; // sorted by step
};

} // namespace Server
