#include "live/result/score/LiveResultRatingView.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/layout/Theme.h"
#include "live/result/LiveResultData.h"
#include "live/rules/LiveModel.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LiveResultRatingView, LiveResultAnimationPanelBase);

namespace {

void ShowRating(Label& current, Label& difference, int before, int now)
{
    current.SetNumber(now);
    difference.SetText(fmt::format("(+{})", now - before));
    difference.SetColor(Theme::ColorOf(now > before ? "gold" : "disabled"));
}

} // namespace

Task<> LiveResultRatingView::AnimateAsync(const LiveResultData& data)
{
    const int music = Player::GetMusicHighScoreRating(data.LiveModel->FirstChart()->Master->MusicPrimaryKey);
    ShowRating(*_musicCurrent, *_musicDiff, data.PrevMusicRating, music);
    ShowTotal(data, false);
    if (music > data.PrevMusicRating)
        SoundPlayer::SE().Play(OutgameSE::RatingChange);
    return ShowAsync();
}

void LiveResultRatingView::ShowTotal(const LiveResultData& data, bool isPrivate)
{
    ShowRating(*_totalCurrent, *_totalDiff, data.PrevTotalRating, Player::Data->Profile->HighScoreRating.value_or(0));
    if (isPrivate)
        _totalCurrent->SetText(GetText(CommonTextType::MakePrivate));
    _totalDiff->SetActive(!isPrivate);
}
