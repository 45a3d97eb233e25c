#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

struct ChartMaster;

// A chart with the player's best results on it.
class ChartModel {
public:
    // Without results it gets an empty record.
    explicit ChartModel(const ChartMaster* master, std::shared_ptr<Shared::Objects::ClearInfo> clearInfo = nullptr);

    const ChartMaster* Master;
    std::shared_ptr<Shared::Objects::ClearInfo> ClearInfo;
    // As they were when the model was made; absent until the chart is cleared.
    std::optional<::ScoreRank> ScoreRank;
    std::optional<::ComboRank> ComboRank;

    // Absent when there is no score of that kind.
    std::optional<::ScoreRank> GetScoreRank(ScoreViewType type) const;
    // Whether the player has the song's movie, and wants it in place of the stage.
    bool IsMovieMode() const;
    bool IsUnlocked() const;
};
