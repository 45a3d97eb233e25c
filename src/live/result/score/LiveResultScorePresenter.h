#pragma once

#include "live/result/LiveResultPresenterBase.h"

class LiveResultMedleyView;
class LiveResultRatingView;
class LiveResultScoreButtonsView;
class LiveResultScoreView;
class ScoreViewTypeContainer;

namespace Engine {
class TextureImage;
}

// The second result page: score, judgements and rating of the live, and the goals that it has reached.
class LiveResultScorePresenter : public LiveResultPresenterBase {
public:
    static constexpr int AchievePopupWaitMilliseconds = 1200;

    Task<> OpenAsync() override;

protected:
    Task<> InitializeInternalAsync() override;
    Task<> PlayAsync() override;
    Task<> OpenNextPageAsync() override;
    bool IsLastPage() const override;

private:
    // Whether the live was against a raid boss that strengthens certain characters. Such a score counts only in the
    // raid, and never as the player's best score.
    bool IsStrengthenedByBoss() const;
    // Whether this live's score is compared with the player's best on the chart.
    bool ShowsHighScore() const;
    // Shows the chart's goals. The task ends when the player has closed the list. With `isSkip`, the list is only shown
    // if this live has reached a new goal.
    Task<> ShowAchievePopupAsync(bool isSkip);
    Task<> ShowMedleyAchievePopupAsync();
    void OfferToSaveMedley();
    Task<> ShowDJBoothScoreLogPopupAsync();
    Task<> ShareAsync() const;

    Wired<TextureImage> _characterImage{this, "_characterImage"};
    Wired<LiveResultScoreView> _scoreView{this, "_scoreView"};
    Wired<ScoreViewTypeContainer> _scoreViewType{this, "_scoreViewType"};
    Wired<LiveResultRatingView> _ratingView{this, "_ratingView"};
    Wired<LiveResultMedleyView> _medleyView{this, "_medleyView"};
    Wired<LiveResultScoreButtonsView> _buttonsView{this, "_buttonsView"};
};
