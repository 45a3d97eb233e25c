#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/music/select/MusicSelectWindowBase.h"

class LoopText;
class MusicCategoryLabel;
class MusicJacketAndTrendView;
class ScoreViewTypeContainer;

// The base of the panels beside a song list. Shows the chosen song, with a button to play it, or to get it when the
// player does not own it.
class MusicDetailWindowBase : public MusicSelectWindowBase {
public:
    void OnSelectChart(ChartItem chart) override;

    const Stream<ChartItem>& OnDecide() const { return _onDecide; }
    const Stream<ChartItem>& OnPushBuyButton() const { return _onPushBuyButton; }
    // For screens that the player must not leave, such as those of a room. If a song has to be unlocked on another
    // screen, the button that leads there is disabled, and only says what unlocks the song.
    void StayOnThisScreen() { _canLeave = false; }
    void SetScoreViewType(Ref<ScoreViewTypeContainer> container) { _scoreViewType = container; }

protected:
    void OnWake() final;
    ScoreViewType CurrentScoreViewType() const;

    Wired<MusicJacketAndTrendView> _jacket{this, "_jacket"};
    Wired<Button> _decideButton{this, "_decideButton"};

private:
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<MusicCategoryLabel> _musicCategoryLabel{this, "_musicCategoryLabel"};
    Wired<LoopText> _unitName{this, "_unitName"};
    Wired<Label> _bpm{this, "_bpm"};
    Wired<Button> _buyButton{this, "_buyButton"};
    Wired<Label> _buyText{this, "_buyText"};
    Wired<Label> _musicLockedText{this, "_musicLockedText"};

    Ref<ScoreViewTypeContainer> _scoreViewType;
    ChartItem _currentModel;
    bool _canLeave = true;
    Subject<ChartItem> _onDecide;
    Subject<ChartItem> _onPushBuyButton;
};
