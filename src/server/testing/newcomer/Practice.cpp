#include "server/testing/newcomer/Practice.h"

#include "master/music/ChartMaster.h"
#include "server/lives/Play.h"
#include "server/players/MadeUpPast.h"

namespace Server {

float Practice::Reach() const
{
    return std::min(25.f, 9.f + 0.09f * static_cast<float>(_liveCount));
}

Shared::Services::ScoreData Practice::Perform(const std::vector<int>& chartIds, int deckPower)
{
    constexpr float LevelsToMastery = 14;
    const auto charts = ChartsOf(chartIds);
    float level = 0;
    for (const ChartMaster* chart : charts)
        level = std::max(level, chart->Level);
    const float strain = std::clamp(1 - (Reach() - level) / LevelsToMastery, 0.f, 1.3f);
    ++_liveCount;
    return MakeUpScore(charts, deckPower, strain, _random);
}

} // namespace Server
