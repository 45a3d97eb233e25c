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

// The frame around all result pages: the chart, the full combo mark, the score rank, and the buttons that lead to the
// next page or out of the results.
class LiveResultCommonModule : public FadeModuleBase {
public:
    // Shows the chart and the mark for a full combo, and hides the buttons until ShowNextAsync() is called. Call it for
    // each page.
    void SetData(const LiveResultData& data);
    void ToggleChartInfoView(bool isShown);
    Ref<Camera> ClubCamera() const { return _clubCamera; }

    // Shows a large badge with a score rank: the room's rank when `isMulti` is set, otherwise the player's own.
    void ShowScoreRank(ScoreRank rank, bool isMulti);
    // Shows the rank on the pages after the score page, without animation. After a live in a room, small badges show
    // both the room's rank and the player's own.
    void KeepScoreRank(const LiveResultData& data);
    void StopScoreRankParticle();
    Task<> PlayFullComboAnimationAsync();

    // Sets the handler of the button that leads to the next page. The former handler is removed.
    void OnTapNext(Owner* owner, PressHandler handler);
    Task<> ShowNextAsync();
    // Replaces the button to the next page by the buttons that lead out of the results. Call it once, on the last page.
    // After a mission (see LiveKind::IsMission()), the button to the next page stays and is the only way out.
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
