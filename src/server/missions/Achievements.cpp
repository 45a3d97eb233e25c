#include "server/missions/Achievements.h"

#include "core/RecordTable.h"
#include "master/missions/MissionMaster.h"
#include "server/calls/Call.h"
#include "server/missions/GoalLog.h"
#include "server/players/Ledger.h"

namespace Server {

using namespace Shared::Services;

namespace {

struct AchievementLog {
    GoalLog Goals;

    static const RecordTable<AchievementLog>& Describe()
    {
        static const RecordTable<AchievementLog> table{"AchievementLog", {0, "Goals", &AchievementLog::Goals}};
        return table;
    }
};

} // namespace

Achievements::Achievements(Call& call) : _call(call), _log(call.Record<AchievementLog>().Goals)
{
    _log.Begin(AchievementMaster::GetList());
}

void Achievements::Count(const Deed& deed)
{
    for (const AchievementMaster* achievement : AchievementMaster::GetList())
        if (_log.Count(achievement, deed))
            _call.AnnounceAchievement(achievement->Id);
    _log.Done.Add(deed);
}

void Achievements::Recall(const std::vector<Deed>& deeds)
{
    _log.Recall(deeds, AchievementMaster::GetList());
}

int Achievements::AmountOf(GoalCondition kind) const
{
    return _log.Done.ValueOf(std::to_underlying(kind), {}, EventType::None);
}

int Achievements::UnpaidCount() const
{
    return std::ssize(AchievementMaster::Where([this](const auto* row) { return _log.IsUnpaid(row); }));
}

MissionStatus Achievements::Status() const
{
    const int reached = std::ssize(AchievementMaster::Where([this](const auto* row) { return _log.IsReached(row); }));
    return {.Step = 1, .ClearCount = reached, .RewardBadge = UnpaidCount() > 0};
}

AchievementReceiveResponse Achievements::Receive()
{
    AchievementReceiveResponse reply;
    Ledger ledger(_call);
    for (const AchievementMaster* achievement : AchievementMaster::GetList()) {
        if (!_log.IsUnpaid(achievement))
            continue;
        _log.PaidIds.insert(achievement->Id);
        ledger.Grant(achievement->Rewards());
        reply.RewardedIds.push_back(achievement->Id);
    }
    reply.Inventory = ledger.Changes();

    auto listed = AchievementMaster::Where([this](const auto* row) { return !row->IsHidden || _log.IsReached(row); });
    std::ranges::stable_partition(listed, [this](const auto* row) { return !_log.IsReached(row); });
    for (const AchievementMaster* achievement : listed)
        reply.Values[achievement->Id] = _log.ValueOf(achievement->Id);
    return reply;
}

} // namespace Server
