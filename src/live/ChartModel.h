#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

struct ChartMaster;

// A chart, and the player's best results on it.
class ChartModel {
public:
    // If `clearInfo` is null, the member ClearInfo becomes an empty record. So ClearInfo is never null.
    explicit ChartModel(const ChartMaster* master, std::shared_ptr<Shared::Objects::ClearInfo> clearInfo = nullptr);

    const ChartMaster* Master;
    std::shared_ptr<Shared::Objects::ClearInfo> ClearInfo;
    // The ranks that the player had on the chart when this model was created. Empty when the chart had not been
    // cleared.
    std::optional<::ScoreRank> ScoreRank;
    std::optional<::ComboRank> ComboRank;

    // For ScoreViewType::Score, returns the member ScoreRank. It is empty if the chart had not been cleared when this
    // model was created, even if the player has a score. For ScoreViewType::TechnicalScore, the result is empty when
    // the player has no technical score.
    std::optional<::ScoreRank> GetScoreRank(ScoreViewType type) const;
    // Whether the song's movie is shown instead of the stage: the player owns the movie and has switched it on.
    bool IsMovieMode() const;
    bool IsUnlocked() const;
};
