#include "shared/logic/LiveCalculator.h"

#include "core/Numbers.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"

namespace Shared::Logic {

namespace {

// By Evaluation: the factor for the score of a note, and the technical score of a live in which all notes have this
// evaluation.
constexpr std::array<float, 6> EvaluationMultipliers{1.0f, 1.0f, 0.9f, 0.8f, 0, 0};
constexpr std::array<std::int64_t, 6> TechnicalScores{1'005'000, 1'000'000, 700'000, 100'000, 0, 0};
// The lowest combo for each ComboRank, as a share of all notes, and the lowest technical score for each ScoreRank.
constexpr std::array<float, 6> ComboRankMultipliers{0, 0.2f, 0.4f, 0.6f, 0.8f, 1.0f};
constexpr std::array<int, 6> TechnicalScoreRankBorders{0, 900'000, 950'000, 975'000, 990'000, 1'000'000};
// GetFloatingComboCount() rounds to multiples of these numbers. They are for the difficulties None, Easy, Normal and
// Hard. Expert uses the number of Hard.
constexpr std::array<int, 4> ComboFloatingCount{0, 10, 20, 50};

constexpr int HighestComboStep = 701;

constexpr auto ComboMultipliers = [] {
    constexpr std::pair<int, float> UpTo[]{
        {20, 1.00f},  {50, 1.01f},  {100, 1.02f}, {150, 1.03f}, {200, 1.04f}, {250, 1.05f},
        {300, 1.06f}, {400, 1.07f}, {500, 1.08f}, {600, 1.09f}, {700, 1.10f}, {HighestComboStep, 1.11f},
    };
    std::array<float, HighestComboStep + 1> multipliers{};
    int combo = 0;
    for (const auto& [last, multiplier] : UpTo) {
        while (combo <= last)
            multipliers[combo++] = multiplier;
    }
    return multipliers;
}();

template <class Rank> Rank HighestRankReached(int value, auto borderOf)
{
    int rank = static_cast<int>(Rank::SS);
    while (rank > 0 && value < borderOf(rank))
        --rank;
    return static_cast<Rank>(rank);
}

int CountOf(const auto* row)
{
    return row ? row->Count : 0;
}

ChartSectionType SectionAt(int position, int songCount)
{
    if (position == 0)
        return ChartSectionType::Begin;
    return position == songCount - 1 ? ChartSectionType::End : ChartSectionType::Middle;
}

} // namespace

float LiveCalculator::GetBaseScore(int deckPower, const Charts& charts, int noteCount)
{
    float levelSum = 0;
    for (const ChartMaster* chart : charts)
        levelSum += chart->Level;
    const float meanLevel = levelSum / static_cast<float>(charts.size());
    const float factor = (meanLevel - 5) * 0.01f + 1;
    return factor * static_cast<float>(deckPower * 3) / static_cast<float>(noteCount);
}

int LiveCalculator::GetSingleTapScore(float baseScore, int combo, Evaluation evaluation, float multiplier)
{
    const float withCombo = ComboMultipliers[Clamp(combo, 0, HighestComboStep)] * baseScore;
    return Truncate(withCombo * At(EvaluationMultipliers, static_cast<int>(evaluation)) * multiplier);
}

int LiveCalculator::GetDeckTheoryScore(const Charts& charts, int deckPower)
{
    const int noteCount = GetTotalNoteCount(charts);
    const float baseScore = GetBaseScore(deckPower, charts, noteCount);
    int score = 0;
    for (int combo = 1; combo <= noteCount; ++combo)
        score += GetSingleTapScore(baseScore, combo, Evaluation::Perfect, 1);
    return score;
}

int LiveCalculator::GetTargetScore(const Charts& charts)
{
    return GetDeckTheoryScore(charts, TargetDeckPower);
}

int LiveCalculator::CalculateMultiLiveTargetScore(int roomId, const std::vector<Charts>& members)
{
    return CalculateMultiLiveTargetScore(MultiRoomMaster::Get(roomId), members);
}

int LiveCalculator::CalculateMultiLiveTargetScore(const MultiRoomMaster* room, const std::vector<Charts>& members)
{
    int sum = 0;
    for (const Charts& charts : members)
        sum += GetTargetScore(charts);
    return FloorToInt(static_cast<double>(sum) * static_cast<double>(room->Multiplier) / 1000) * 1000;
}

int LiveCalculator::CalculateTechnicalScore(const EvaluationCounts& counts, int noteCount, bool disableSoflan)
{
    if (noteCount == 0)
        return 0;
    std::int64_t sum = 0;
    for (std::size_t evaluation = 0; evaluation < counts.size(); ++evaluation)
        sum += counts[evaluation] * TechnicalScores[evaluation];
    if (disableSoflan)
        return Truncate(static_cast<float>(sum) * DisableSoflanScoreMultiplier / static_cast<float>(noteCount));
    return static_cast<int>(sum / noteCount);
}

int LiveCalculator::GetTotalNoteCount(const Charts& charts)
{
    const int songCount = static_cast<int>(charts.size());
    if (songCount == 1)
        return CountOf(ChartNoteCountMaster::GetOrDefault({charts[0]->Id, ChartSectionType::Full}));

    std::vector<int> musicIds;
    for (const ChartMaster* chart : charts)
        musicIds.push_back(chart->MusicPrimaryKey);
    const HiddenMusicMixMaster* mix = GetHiddenMix(musicIds);

    int count = 0;
    for (int position = 0; position < songCount; ++position) {
        const ChartMaster* chart = charts[position];
        count += mix ? CountOf(HiddenMusicMixNoteCountMaster::GetOrDefault({mix->Id, position, chart->Difficulty}))
                     : CountOf(ChartNoteCountMaster::GetOrDefault({chart->Id, SectionAt(position, songCount)}));
    }
    return count;
}

const HiddenMusicMixMaster* LiveCalculator::GetHiddenMix(const std::vector<int>& musicIds)
{
    return HiddenMusicMixMaster::FirstOrDefault(
        [&](const HiddenMusicMixMaster* mix) { return mix->TriggerMusicIds == musicIds; });
}

int LiveCalculator::GetFloatingComboCount(const ChartMaster* chart, int rate)
{
    const int count = ChartNoteCountMaster::Get({chart->Id, ChartSectionType::Full})->Count;
    if (rate >= 100)
        return count;
    const int step = At(ComboFloatingCount, static_cast<int>(std::min(chart->Difficulty, ChartDifficulty::Hard)));
    return step == 0 ? 0 : step * FloorToInt(count / 100.0 * rate / step);
}

ScoreRank LiveCalculator::GetTechnicalScoreRank(int technicalScore)
{
    return HighestRankReached<ScoreRank>(technicalScore, [](int rank) { return TechnicalScoreRankBorders[rank]; });
}

ScoreRank LiveCalculator::GetScoreRank(int score, int targetScore)
{
    if (targetScore <= 0)
        return ScoreRank::D;
    return HighestRankReached<ScoreRank>(
        score, [&](int rank) { return Truncate(ScoreRankMultipliers[rank] * static_cast<float>(targetScore)); });
}

ScoreRank LiveCalculator::GetScoreRank(int score, const Charts& charts)
{
    return GetScoreRank(score, GetTargetScore(charts));
}

ComboRank LiveCalculator::GetComboRank(int combo, const Charts& charts)
{
    const auto noteCount = static_cast<float>(GetTotalNoteCount(charts));
    return HighestRankReached<ComboRank>(combo,
                                         [&](int rank) { return Truncate(ComboRankMultipliers[rank] * noteCount); });
}

ComboRank LiveCalculator::GetComboRank(int combo, const ChartMaster* chart)
{
    return HighestRankReached<ComboRank>(
        combo, [&](int rank) { return GetFloatingComboCount(chart, Truncate(ComboRankMultipliers[rank] * 100)); });
}

Objects::ClearRank LiveCalculator::CalculateClearRank(int hp, int maxCombo, int totalNoteCount,
                                                      const EvaluationCounts& counts, bool isAssisted)
{
    using enum Objects::ClearRank;
    if (hp < 1)
        return NotClear;
    if (maxCombo < totalNoteCount)
        return Normal;
    if (isAssisted)
        return AssistFullCombo;
    if (counts[std::to_underlying(Evaluation::Good)] >= 1)
        return FullCombo;
    return counts[std::to_underlying(Evaluation::Great)] >= 1 ? GreatFullCombo : PerfectFullCombo;
}

float LiveCalculator::GetGaugeValue(int score, int targetScore)
{
    if (targetScore == 0)
        return 0;
    return Clamp01(static_cast<float>(score) * GaugeMultiplier / static_cast<float>(targetScore));
}

int LiveCalculator::CalcMusicHighScoreRating(int score)
{
    return CeilToInt(static_cast<float>(score) / HighScoreDivisionRating);
}

} // namespace Shared::Logic
