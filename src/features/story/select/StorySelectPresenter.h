#pragma once

#include "app/header/StandardSceneBase.h"
#include "framework/AutoCancellationTokenSource.h"

namespace Engine {
class Button;
}
class StorySelectUnitButtonView;
class StorySelectUnitInfoView;

// The screen on which the player chooses a band, to read its story of one season.
class StorySelectPresenter : public StandardSceneBase {
public:
    void Initialize(int season);
    Task<> FinishOpenAsync() override;

private:
    void ShowMovieSelectPopup();
    void Select(int season, int unitId);

    Wired<StorySelectUnitInfoView> _unitInfoView{this, "_unitInfoView"};
    Wired<StorySelectUnitButtonView[]> _unitButtonViews{this, "_unitButtonViews"}; // by unit id, beginning with unit 1
    Wired<Button> _confirmButton{this, "_confirmButton"};
    Wired<Button> _movieSelectButton{this, "_movieSelectButton"};
    int _currentSelectUnitId = 1;
    Orvel::AutoCancellationTokenSource _updateUnitInfoViewCanceller;
};
