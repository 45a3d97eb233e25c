#pragma once

#include "engine/graphics/Image.h"
#include "framework/appbase/FadeModuleBase.h"
#include "framework/ui/OnPress.h"
#include "shared/logic/LiveTypes.h"

class ChartInfoView;
class LiveResultRankView;
class RankIcon;
struct LiveResultData;

namespace Engine {
class Camera;
class ClipPlayer;
class Label;
} // namespace Engine

// The frame of all result pages: the chart, the full combo's mark, the rank, and the buttons that lead on and out.
class LiveResultCommonModule : public FadeModuleBase {
public:
    // For each page. It hides the next button.
    void SetData(const LiveResultData& data);
    void ToggleChartInfoView(bool isShown);
    Ref<Camera> ClubCamera() const { return _clubCamera; }

    // The room's rank or the player's own, large.
    void ShowScoreRank(ScoreRank rank, bool isMulti);
    // For the pages that follow, also when the player comes back to one from elsewhere: as it was, or after a room's
    // live both, small.
    void KeepScoreRank(const LiveResultData& data);
    void StopScoreRankParticle();
    Task<> PlayFullComboAnimationAsync();

    // Takes the place of whatever the button did before.
    void OnTapNext(Owner* owner, PressHandler handler);
    Task<> ShowNextAsync();
    // Once, on the last page.
    void ShowBackButtons(std::shared_ptr<LiveResultData> data);

protected:
    void OnStart() override;
    void OnDestroy() override;

private:
    Wired<Camera> _clubCamera{this, "_clubCamera"};
    Wired<ChartInfoView> _info{this, "_info"};
    Wired<Image> _fullComboIcon{this, "_fullComboIcon"};
    Wired<ClipPlayer> _fullComboAnimation{this, "_fullComboAnimation"};
    Setting<std::shared_ptr<Picture>> _assistFullComboSprite{this, "_assistFullComboSprite"};

    Wired<LiveResultRankView> _soloScoreRank{this, "_soloScoreRank"};
    Wired<LiveResultRankView> _multiScoreRank{this, "_multiScoreRank"};
    Wired<Node> _miniRanks{this, "_miniRanks"};
    Wired<RankIcon> _soloScoreRankIconMini{this, "_soloScoreRankIconMini"};
    Wired<RankIcon> _multiScoreRankIconMini{this, "_multiScoreRankIconMini"};

    Wired<CanvasGroup> _nextButtonGroup{this, "_nextButtonGroup"};
    Wired<Button> _nextButton{this, "_nextButton"};
    Wired<Button> _backButton{this, "_backButton"};
    Wired<Label> _backButtonText{this, "_backButtonText"};
    Wired<Button> _homeButton{this, "_homeButton"};
    Wired<Node> _homeNewBadge{this, "_homeNewBadge"};
    Wired<Label> _homeButtonText{this, "_homeButtonText"};
    Wired<Button> _eventButton{this, "_eventButton"};
    Subscription _nextPresses;
};
