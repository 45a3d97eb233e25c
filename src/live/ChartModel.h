#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

struct ChartMaster;

// A chart, and the player's best results on it.
class ChartModel {
public:
    // Without `clearInfo`, the member ClearInfo is an empty record and never null.
    explicit ChartModel(const ChartMaster* master, std::shared_ptr<Shared::Objects::ClearInfo> clearInfo = nullptr);

    const ChartMaster* Master;
    std::shared_ptr<Shared::Objects::ClearInfo> ClearInfo;
    // The ranks at the time when this model was created. Empty when the player had not cleared the chart.
    std::optional<::ScoreRank> ScoreRank;
    std::optional<::ComboRank> ComboRank;

    // Empty when the player has no score of this type.
    std::optional<::ScoreRank> GetScoreRank(ScoreViewType type) const;
    // Whether the song's movie is shown instead of the stage: the player owns the movie and has switched it on.
    bool IsMovieMode() const;
    bool IsUnlocked() const;
};
