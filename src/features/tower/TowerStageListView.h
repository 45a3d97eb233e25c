#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/tower/TowerStageListData.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class RewardIcon;

class TowerStageListCell : public SelectableListItemViewBase<TowerStageListData> {
public:
    void UpdateData(const TowerStageListData& floor) override;

private:
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _getStamp{this, "_getStamp"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _targetScore{this, "_targetScore"};
    Wired<Label> _highScore{this, "_highScore"};
    Wired<Node> _lockPanel{this, "_lockPanel"};
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<Node> _jacketContainer{this, "_jacketContainer"};
    Wired<Button> _floorButton{this, "_floorButton"};
};

class TowerStageListView : public SelectableVerticalGridListManager<TowerStageListCell, TowerStageListData> {
public:
    void CenterOn(int index, float duration);
};
