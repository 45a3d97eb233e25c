#pragma once

#include <array>
#include <vector>

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

struct ChartMaster;
struct HiddenMusicMixMaster;
struct MultiRoomMaster;

namespace Shared::Logic {

// How a live is scored. The server repeats these sums, so the precision and the order of every step are part of them.
class LiveCalculator {
public:
    // One chart, or those of a medley in the order of play.
    using Charts = std::vector<const ChartMaster*>;

    static constexpr int DefaultHP = 1000;
    static constexpr int R2XPassHP = 2000;
    static constexpr int UserRatingSampleNumber = 30;
    static constexpr float HighScoreDivisionRating = 50000;
    static constexpr float GaugeMultiplier = 0.7142857f; // full at 1.4 times the target
    static constexpr int TargetDeckPower = 150000;
    static constexpr float AssistScoreMultiplier = 0.85f;
    static constexpr float DisableSoflanScoreMultiplier = 0.952381f;
    static constexpr float DeadScoreMultiplier = 0.1f;
    // The share of the target score that each ScoreRank needs.
    static constexpr std::array<float, 6> ScoreRankMultipliers{0, 0.1f, 0.4f, 0.7f, 1.0f, 1.3f};

    static float GetBaseScore(int deckPower, const Charts& charts, int noteCount);
    // The combo counts this very note already.
    static int GetSingleTapScore(float baseScore, int combo, Evaluation evaluation, float multiplier);
    // What all notes give when they are hit perfectly, without skills.
    static int GetDeckTheoryScore(const Charts& charts, int deckPower);
    static int GetTargetScore(const Charts& charts);
    static int CalculateMultiLiveTargetScore(int roomId, const std::vector<Charts>& members);
    static int CalculateMultiLiveTargetScore(const MultiRoomMaster* room, const std::vector<Charts>& members);
    static int CalculateTechnicalScore(const EvaluationCounts& counts, int noteCount, bool disableSoflan);

    static int GetTotalNoteCount(const Charts& charts);
    // Null unless just these songs in just this order trigger one.
    static const HiddenMusicMixMaster* GetHiddenMix(const std::vector<int>& musicIds);
    // A percentage of the chart's notes, brought down to a round number that suits the difficulty.
    static int GetFloatingComboCount(const ChartMaster* chart, int rate);

    static ScoreRank GetTechnicalScoreRank(int technicalScore);
    static ScoreRank GetScoreRank(int score, int targetScore);
    static ScoreRank GetScoreRank(int score, const Charts& charts);
    // These two differ even for one chart: only the second has the round borders of GetFloatingComboCount.
    static ComboRank GetComboRank(int combo, const Charts& charts);
    static ComboRank GetComboRank(int combo, const ChartMaster* chart);
    static Objects::ClearRank CalculateClearRank(int hp, int maxCombo, int totalNoteCount,
                                                 const EvaluationCounts& counts, bool isAssisted);

    static float GetGaugeValue(int score, int targetScore);
    static int CalcMusicHighScoreRating(int score);
};

} // namespace Shared::Logic
