#pragma once

#include "app/header/StandardSceneBase.h"
#include "framework/AutoCancellationTokenSource.h"

namespace Engine {
class Button;
}
class StorySelectUnitButtonView;
class StorySelectUnitInfoView;

// Chooses the band whose story is read, in one season.
class StorySelectPresenter : public StandardSceneBase {
public:
    void Initialize(int season);
    Task<> FinishOpenAsync() override;

private:
    void ShowMovieSelectPopup();
    void Select(int season, int unitId);

    Wired<StorySelectUnitInfoView> _unitInfoView{this, "_unitInfoView"};
    Wired<StorySelectUnitButtonView[]> _unitButtonViews{this, "_unitButtonViews"}; // from unit 1 on
    Wired<Button> _confirmButton{this, "_confirmButton"};
    Wired<Button> _movieSelectButton{this, "_movieSelectButton"};
    int _currentSelectUnitId = 1;
    Orvel::AutoCancellationTokenSource _updateUnitInfoViewCanceller;
};
