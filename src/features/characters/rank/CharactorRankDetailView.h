#pragma once

#include "engine/text/Label.h"
#include "features/characters/rank/CharactorRankDetailModel.h"
#include "framework/list/ListItemViewBase.h"
#include "framework/list/VerticalGridListManager.h"

class RewardIcon;

// A row for one milestone. The rank is written in grey once the player has reached it.
class CharactorRankDetailCell : public ListItemViewBase<CharactorRankDetailModel> {
public:
    void UpdateData(const CharactorRankDetailModel& milestone) override;

private:
    Wired<Label> _rankText{this, "_rankText"};
    Wired<Label> _detailText{this, "_detailText"};
    Wired<RewardIcon[]> _rewardIcons{this, "_rewardIcons"};
};

class CharactorRankDetailView : public VerticalGridListManager<CharactorRankDetailCell, CharactorRankDetailModel> {};
