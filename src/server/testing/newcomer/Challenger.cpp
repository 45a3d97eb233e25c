#include "server/testing/newcomer/Challenger.h"

#include "master/cards/CardMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "server/calls/Call.h"
#include "server/testing/newcomer/DeckBuilder.h"
#include "shared/Player.h"
#include "shared/api/IQuestService.h"
#include "shared/api/ITowerService.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/DeckParameterDetail.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

// Plays the next open block of each tour, until today's plays are used up. A live that misses the goal uses up no play.
// So that the loop ends, there is at most one live more than there are plays. If all blocks are cleared, plays the last
// block once more, because a weekly mission counts it.
void Challenger::WalkTours()
{
    for (const QuestMapStatus& status : _day.Device.Call(IQuestService::GetStatusAsync)) {
        int order = status.ClearedOrder;
        for (int play = 0, tries = 0; play < status.PlayableCount && tries < status.PlayableCount + 1 && _day.HasTime();
             ++tries) {
            const QuestBlockMaster* block = QuestBlockMaster::LastOrDefault([&](const QuestBlockMaster* row) {
                return row->MapPrimaryKey == status.Id && row->Order <= order + 1;
            });
            if (block->Order <= order && play > 0)
                break;
            bool isOpen = false;
            _day.Look([&](Call& call) {
                const QuestMapMaster* map = block->Map();
                isOpen = map->IsValidTerm() && block->Order <= map->GetPlayableOrder(call.Now());
            });
            if (!isOpen || block->Chart()->Level > _practice.Reach())
                break;
            _day.Note("quests", [&] {
                const std::int64_t playId = _day.Device.Call(IQuestService::StartAsync2, block->Id, false);
                _day.Take(Practice::MinutesOfALive);
                const ScoreData score = _practice.Perform({block->ChartPrimaryKey}, block->DeckPower);
                _day.Device.Call(IQuestService::FinishAsync, {playId, score});
                if (block->IsSuccess(score)) {
                    order = std::max(order, block->Order);
                    ++play;
                    ++_day.Diary.QuestBlockCount;
                }
            });
        }
    }
}

void Challenger::ClimbTowers()
{
    for (const auto& [towerId, cleared] : _day.Device.Call(ITowerService::GetStatusAsync)) {
        const TowerStageMaster* floor = TowerStageMaster::GetOrDefault({towerId, cleared + 1});
        if (!floor || !_day.HasTime())
            continue;
        TowerStartRequest request{.TowerId = towerId, .Order = floor->Order};
        int power = 0;
        _day.Look([&](Call&) {
            std::vector<Shared::Logic::DeckParameterDetail::CardEntry> entries;
            for (const auto& card : DeckBuilder::CardsByStrength(TowerMaster::Get(towerId))) {
                if (request.CardIds.size() < TowerMaster::DeckSize
                    && TowerMaster::Get(towerId)->IsAvailable(card->Master())) {
                    request.CardIds.push_back(card->Id);
                    entries.push_back({card->Master(), card->GetParameters()});
                }
            }
            power = Shared::Logic::DeckParameterDetail(entries, {}, nullptr, TowerMaster::Get(towerId)).Total;
            float best = 0;
            for (const MusicMaster* song : floor->Musics())
                for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>())
                    if (const ChartMaster* chart = ChartMaster::Get(song->Id, difficulty);
                        chart && Player::IsOwnedMusic(song) && Shared::Logic::IsChartUnlocked(chart)
                        && chart->Level > best && chart->Level < _practice.Reach()) {
                        best = chart->Level;
                        request.ChartId = chart->Id;
                    }
        });
        // Skips the floor when the player can play none of its songs, or when the deck is too weak to reach the target
        // score.
        if (request.ChartId == 0 || power * 3 < floor->TargetScore)
            continue;
        _day.Note("towers", [&] {
            const std::int64_t playId = _day.Device.Call(ITowerService::StartAsync, request);
            _day.Take(Practice::MinutesOfALive);
            const ScoreData score = _practice.Perform({request.ChartId}, power);
            _day.Device.Call(ITowerService::FinishAsync2, {playId, score});
            _day.Diary.TowerFloorCount += score.Score >= floor->TargetScore;
        });
    }
}

} // namespace Server
