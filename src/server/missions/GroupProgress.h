#pragma once

#include "master/missions/MissionMaster.h"
#include "shared/services/MissionRecords.h"

namespace Server {

class Call;
class Ledger;
struct Deed;
struct MissionGroupLog;

// The caller's way through one group of missions, in its present day, week or term. What was not fetched
// before that turns has lapsed, unless the clock was wrong and that period comes back. Missions of later steps count
// from the start, and are paid when their step opens. A panel that was done once stays done, though the tables may give
// it more.
class GroupProgress {
public:
    // Those within their term, in the order of the table.
    static std::vector<GroupProgress> OfOpenGroups(Call& call);

    const MissionGroupMaster* Master() const { return _group; }

    // Announces the missions that it completes.
    void Count(const Deed& deed);
    // Notes for missions to come what was done before such notes were kept.
    void Recall(const std::vector<Deed>& deeds);

    int ValueOf(const MissionDetailMaster* mission) const;
    // Those of the open steps that the player can still work on.
    std::vector<const MissionDetailMaster*> PendingMissions() const;
    // Whether Receive would pay anything.
    bool HasDue() const;
    Shared::Services::MissionStatus Status() const;

    // Pays what is due, and tells of all panels.
    Shared::Services::MissionGroup Receive(Ledger& ledger);

private:
    GroupProgress(Call& call, const MissionGroupMaster* group);

    MissionGroupLog& Log() const;
    void ChangePeriod(Date start);
    // A group that belongs to a pass counts nothing without it. What was done before is paid all the same.
    bool TakesPart() const;
    bool Counts(const Deed& deed) const;
    std::vector<const MissionDetailMaster*> Missions() const; // by step
    bool IsDone(const MissionPanelMaster* panel) const;
    // The first that has a mission left, or the last.
    int Step() const;
    void NoteDonePanels();
    Shared::Services::MissionPanel ReceivePanel(const MissionPanelMaster* panel, bool pays, Ledger& ledger);

    Call& _call;
    const MissionGroupMaster* _group;
    std::vector<const MissionPanelMaster*> _panels; // by step
};

} // namespace Server
