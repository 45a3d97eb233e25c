#include "server/testing/newcomer/Practice.h"

#include "master/music/ChartMaster.h"
#include "server/players/MadeUpPast.h"

namespace Server {

float Practice::Reach() const
{
    return std::min(25.f, 9.f + 0.09f * static_cast<float>(_liveCount));
}

Shared::Services::ScoreData Practice::Perform(const std::vector<int>& chartIds, int deckPower)
{
    constexpr float LevelsToMastery = 14;
    Shared::Logic::LiveCalculator::Charts charts;
    float level = 0;
    for (const int id : chartIds) {
        charts.push_back(ChartMaster::Get(id));
        level = std::max(level, charts.back()->Level);
    }
    const float strain = std::clamp(1 - (Reach() - level) / LevelsToMastery, 0.f, 1.3f);
    ++_liveCount;
    return MakeUpScore(charts, deckPower, strain, _random);
}

} // namespace Server
