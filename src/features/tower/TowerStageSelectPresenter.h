#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/tower/TowerStageListData.h"

namespace Engine {
class TextureImage;
}
class TowerBonusView;
class TowerStageListView;

// The screen with the floors of one tower, the highest on top. A floor opens once all floors below it are cleared.
class TowerStageSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(const TowerMaster* master);

    // Returns the floors from the lowest to the highest. `highScores` holds the player's scores by the Order of the
    // floor.
    static std::vector<TowerStageListData> FloorsOf(const TowerMaster* tower, const OrderedMap<int, int>& highScores);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Wired<TextureImage> _banner{this, "_banner"};
    Wired<TowerBonusView> _bonusView{this, "_bonusView"};
    Wired<TowerStageListView> _listView{this, "_listView"};
};
