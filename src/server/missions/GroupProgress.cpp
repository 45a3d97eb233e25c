#include "server/missions/GroupProgress.h"

#include "core/RecordTable.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/missions/GoalLog.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/system/ChangeTurn.h"

namespace Server {

using namespace Shared::Services;

struct MissionGroupLog {
    Date PeriodStart;
    GoalLog Missions;
    OrderedSet<int> PaidPanelIds;
    OrderedSet<int> DonePanelIds;

    static const RecordTable<MissionGroupLog>& Describe()
    {
        static const RecordTable<MissionGroupLog> table{
            "MissionGroupLog",
            {0, "PeriodStart", &MissionGroupLog::PeriodStart},
            {1, "Missions", &MissionGroupLog::Missions},
            {2, "PaidPanelIds", &MissionGroupLog::PaidPanelIds},
            {3, "DonePanelIds", &MissionGroupLog::DonePanelIds},
        };
        return table;
    }
};

namespace {

struct MissionLog {
    // By group id: the progress in the present period.
    OrderedMap<int, MissionGroupLog> Groups;
    // By group id and start date: the progress in other periods. If the clock was wrong, the player gets this progress
    // back when the clock has been corrected.
    OrderedMap<int, OrderedMap<Date, MissionGroupLog>> OtherPeriods;

    static const RecordTable<MissionLog>& Describe()
    {
        static const RecordTable<MissionLog> table{
            "MissionLog", {0, "Groups", &MissionLog::Groups}, {1, "OtherPeriods", &MissionLog::OtherPeriods}};
        return table;
    }
};

std::vector<const MissionDetailMaster*> MissionsOf(const MissionPanelMaster* panel)
{
    return MissionDetailMaster::Where([panel](const auto* mission) { return mission->PanelPrimaryKey == panel->Id; });
}

} // namespace

std::vector<GroupProgress> GroupProgress::OfOpenGroups(Call& call)
{
    std::vector<GroupProgress> groups;
    for (const MissionGroupMaster* group : MissionGroupMaster::GetList())
        if (group->IsValidTerm())
            groups.push_back(GroupProgress(call, group));
    return groups;
}

GroupProgress::GroupProgress(Call& call, const MissionGroupMaster* group)
    : _call(call),
      _group(group),
      _panels(MissionPanelMaster::Where([group](const auto* panel) { return panel->GroupPrimaryKey == group->Id; }))
{
    std::ranges::stable_sort(_panels, {}, &MissionPanelMaster::Step);
    const Date start = group->GetMissionOpenPeriod().first;
    // In older versions, a group that is never reset was stored without a start date.
    if (group->ResetType == DateSelectCategory::None && Log().PeriodStart == Date())
        Log().PeriodStart = start;
    if (!RunningPeriod(start, call.Now()).Includes(Log().PeriodStart))
        ChangePeriod(start);
    if (TakesPart())
        Log().Missions.Begin(Missions());
    NoteDonePanels();
}

void GroupProgress::ChangePeriod(Date start)
{
    constexpr std::size_t KeptPeriods = 10;
    MissionGroupLog& log = Log();
    auto& others = _call.Record<MissionLog>().OtherPeriods[_group->Id];
    ChangeTurn(log.PeriodStart, start, log, others);
    log.PeriodStart = start;
    if (others.size() > KeptPeriods)
        others.erase(others.begin());
}

MissionGroupLog& GroupProgress::Log() const
{
    return _call.Record<MissionLog>().Groups[_group->Id];
}

bool GroupProgress::TakesPart() const
{
    return _group->SubscriptionId == 0 || Passes::IsRunning(_call, _group->SubscriptionId);
}

std::vector<const MissionDetailMaster*> GroupProgress::Missions() const
{
    std::vector<const MissionDetailMaster*> missions;
    for (const MissionPanelMaster* panel : _panels)
        std::ranges::copy(MissionsOf(panel), std::back_inserter(missions));
    return missions;
}

bool GroupProgress::IsDone(const MissionPanelMaster* panel) const
{
    // Older versions did not store which panels were completed, but only which panels' rewards had been paid out.
    return Log().DonePanelIds.contains(panel->Id) || Log().PaidPanelIds.contains(panel->Id)
           || std::ranges::all_of(MissionsOf(panel), [this](const auto* row) { return Log().Missions.IsReached(row); });
}

void GroupProgress::NoteDonePanels()
{
    for (const MissionPanelMaster* panel : _panels)
        if (IsDone(panel))
            Log().DonePanelIds.insert(panel->Id);
}

int GroupProgress::Step() const
{
    int step = 1;
    for (const MissionPanelMaster* panel : _panels) {
        step = panel->Step;
        if (!IsDone(panel))
            break;
    }
    return step;
}

bool GroupProgress::Counts(const Deed& deed) const
{
    // Missions of the category Chart test the player's skill. So they do not count lives with assists.
    return TakesPart() && !(deed.IsAssisted && _group->Category == MissionCategory::Chart);
}

void GroupProgress::Count(const Deed& deed)
{
    if (!Counts(deed))
        return;
    for (const MissionDetailMaster* mission : Missions())
        if (Log().Missions.Count(mission, deed))
            _call.AnnounceMission(mission->Id);
    // `Done` keeps everything that the player has done, so that it also counts for missions that a later update adds.
    // Groups that are reset each day or week do not need this, because their missions soon begin at 0 again.
    if (_group->ResetType == DateSelectCategory::None)
        Log().Missions.Done.Add(deed);
    NoteDonePanels();
}

void GroupProgress::Recall(const std::vector<Deed>& deeds)
{
    std::vector<Deed> counting = deeds;
    std::erase_if(counting, [this](const Deed& deed) { return !Counts(deed); });
    Log().Missions.Recall(counting, Missions());
}

int GroupProgress::ValueOf(const MissionDetailMaster* mission) const
{
    return Log().Missions.ValueOf(mission->Id);
}

std::vector<const MissionDetailMaster*> GroupProgress::PendingMissions() const
{
    if (!TakesPart())
        return {};
    return MissionDetailMaster::Where([this, step = Step()](const MissionDetailMaster* mission) {
        const MissionPanelMaster* panel = mission->Panel();
        return panel->GroupPrimaryKey == _group->Id && panel->Step <= step && !Log().Missions.IsReached(mission);
    });
}

bool GroupProgress::HasDue() const
{
    // A panel has a reward of its own for completing all its missions. This reward can become due without a new deed:
    // an update may remove the only mission that the player had not completed.
    return std::ranges::any_of(_panels, [this, step = Step()](const MissionPanelMaster* panel) {
        return panel->Step <= step
               && ((IsDone(panel) && !Log().PaidPanelIds.contains(panel->Id))
                   || std::ranges::any_of(MissionsOf(panel),
                                          [this](const auto* row) { return Log().Missions.IsUnpaid(row); }));
    });
}

MissionStatus GroupProgress::Status() const
{
    MissionStatus status{.Step = Step(), .RewardBadge = HasDue()};
    const bool isAllDone = std::ranges::all_of(_panels, [this](const auto* panel) { return IsDone(panel); });
    for (const MissionPanelMaster* panel : _panels) {
        if (panel->Step < status.Step || isAllDone)
            status.ClearedStep = panel->Step;
        if (panel->Step == status.Step)
            for (const MissionDetailMaster* mission : MissionsOf(panel))
                status.ClearCount += Log().Missions.IsReached(mission);
    }
    return status;
}

MissionGroup GroupProgress::Receive(Ledger& ledger)
{
    MissionGroup group{.State = AchieveState::Completed, .Step = Step()};
    for (const MissionPanelMaster* panel : _panels) {
        MissionPanel status = ReceivePanel(panel, panel->Step <= group.Step, ledger);
        group.State = std::min(group.State, status.State);
        group.Panels[panel->Id] = std::move(status);
    }
    return group;
}

MissionPanel GroupProgress::ReceivePanel(const MissionPanelMaster* panel, bool pays, Ledger& ledger)
{
    MissionPanel status;
    for (const MissionDetailMaster* mission : MissionsOf(panel)) {
        if (pays && Log().Missions.IsUnpaid(mission)) {
            Log().Missions.PaidIds.insert(mission->Id);
            ledger.Grant(mission->Rewards());
            status.RewardedIds.push_back(mission->Id);
        }
        status.Values[mission->Id] = ValueOf(mission);
    }

    if (Log().PaidPanelIds.contains(panel->Id)) {
        status.State = AchieveState::Completed;
    } else if (pays && IsDone(panel)) {
        Log().PaidPanelIds.insert(panel->Id);
        ledger.Grant(panel->AllCompleteRewards());
        status.State = AchieveState::JustComplete;
    }
    return status;
}

} // namespace Server
