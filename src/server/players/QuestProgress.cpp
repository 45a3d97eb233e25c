#include "server/players/QuestProgress.h"

#include "master/quests/QuestMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"

namespace Server {

using Shared::Services::QuestMapStatus;

namespace {

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS quest_progress (user INTEGER, map INTEGER, cleared INTEGER, "
                  "plays INTEGER, day INTEGER, PRIMARY KEY (user, map))");
});

} // namespace

QuestMapStatus QuestProgress::On(const QuestMapMaster* map) const
{
    QuestMapStatus status{.Id = map->Id, .PlayableCount = map->MaxPlayableCount};
    for (const auto& [cleared, plays, day] : _call.Store().Select<int, int, Date>(
             "SELECT cleared, plays, day FROM quest_progress WHERE user = ? AND map = ?", {_call.UserId(), map->Id})) {
        status.ClearedOrder = cleared;
        if (day == StartOfGameDay(_call.Now()))
            status.PlayableCount = plays;
    }
    return status;
}

bool QuestProgress::HasToday(const QuestMapMaster* map) const
{
    return _call.Store().Find<Date>("SELECT day FROM quest_progress WHERE user = ? AND map = ?",
                                    {_call.UserId(), map->Id})
           == StartOfGameDay(_call.Now());
}

void QuestProgress::Save(const QuestMapStatus& status) const
{
    _call.Store().Run(
        "INSERT OR REPLACE INTO quest_progress VALUES (?, ?, ?, ?, ?)",
        {_call.UserId(), status.Id, status.ClearedOrder, status.PlayableCount, StartOfGameDay(_call.Now())});
}

} // namespace Server
