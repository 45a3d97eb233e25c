#pragma once

#include <array>
#include <vector>

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

struct ChartMaster;
struct HiddenMusicMixMaster;
struct MultiRoomMaster;

namespace Shared::Logic {

// Calculates the score of a live, on the client and on the server. Both must get the same result, so the precision and
// the order of the steps must not be changed.
class LiveCalculator {
public:
    // One chart, or the charts of a medley in the order in which they are played.
    using Charts = std::vector<const ChartMaster*>;

    static constexpr int DefaultHP = 1000;
    static constexpr int R2XPassHP = 2000;
    static constexpr int UserRatingSampleNumber = 30;
    static constexpr float HighScoreDivisionRating = 50000;
    static constexpr float GaugeMultiplier = 0.7142857f; // so the gauge is full at 1.4 times the target score
    static constexpr int TargetDeckPower = 150000;
    static constexpr float AssistScoreMultiplier = 0.85f;
    static constexpr float DisableSoflanScoreMultiplier = 0.952381f;
    static constexpr float DeadScoreMultiplier = 0.1f;
    // The share of the target score that each ScoreRank needs.
    static constexpr std::array<float, 6> ScoreRankMultipliers{0, 0.1f, 0.4f, 0.7f, 1.0f, 1.3f};

    static float GetBaseScore(int deckPower, const Charts& charts, int noteCount);
    // `combo` includes this note.
    static int GetSingleTapScore(float baseScore, int combo, Evaluation evaluation, float multiplier);
    // Returns the score when all notes are hit perfectly and no skill takes effect.
    static int GetDeckTheoryScore(const Charts& charts, int deckPower);
    static int GetTargetScore(const Charts& charts);
    static int CalculateMultiLiveTargetScore(int roomId, const std::vector<Charts>& members);
    static int CalculateMultiLiveTargetScore(const MultiRoomMaster* room, const std::vector<Charts>& members);
    static int CalculateTechnicalScore(const EvaluationCounts& counts, int noteCount, bool disableSoflan);

    static int GetTotalNoteCount(const Charts& charts);
    // Returns the hidden mix that these songs trigger when they are played in this order, or null.
    static const HiddenMusicMixMaster* GetHiddenMix(const std::vector<int>& musicIds);
    // Returns `rate` percent of the number of notes in the chart. When `rate` is below 100, the result is rounded down
    // to a multiple of 10, 20 or 50, depending on the difficulty.
    static int GetFloatingComboCount(const ChartMaster* chart, int rate);

    static ScoreRank GetTechnicalScoreRank(int technicalScore);
    static ScoreRank GetScoreRank(int score, int targetScore);
    static ScoreRank GetScoreRank(int score, const Charts& charts);
    // These two functions can give different ranks for the same chart. Only the second function uses the rounded
    // numbers of GetFloatingComboCount().
    static ComboRank GetComboRank(int combo, const Charts& charts);
    static ComboRank GetComboRank(int combo, const ChartMaster* chart);
    static Objects::ClearRank CalculateClearRank(int hp, int maxCombo, int totalNoteCount,
                                                 const EvaluationCounts& counts, bool isAssisted);

    static float GetGaugeValue(int score, int targetScore);
    static int CalcMusicHighScoreRating(int score);
};

} // namespace Shared::Logic
