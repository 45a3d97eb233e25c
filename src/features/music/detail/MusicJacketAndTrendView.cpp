#include "features/music/detail/MusicJacketAndTrendView.h"

#include "features/music/widgets/DifficultyLabel.h"
#include "framework/ui/OnPress.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/effects/RadarChart.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/EnumExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicJacketAndTrendView);

void MusicJacketAndTrendView::SetDataRating(const ChartMaster* chart)
{
    _rating->SetActive(true);
    _musicRating->SetNumber(Player::GetMusicHighScoreRating(chart->MusicPrimaryKey));
    _difficultyChangeButton->SetActive(false);
    ShowJacket(chart->Music());
    // Id 0 belongs to the empty chart that OfferedCharts() makes for a song without charts.
    ShowChart(chart->Id == 0 ? nullptr : chart);
}

void MusicJacketAndTrendView::SetDataChangeDifficulty(int musicId)
{
    _rating->SetActive(false);
    ShowJacket(MusicMaster::Get(musicId));
    _chart = nullptr;
    ShowNextDifficulty();
    _difficultyChangeButton->SetActive(_chart != nullptr);
}

void MusicJacketAndTrendView::OnWake()
{
    const auto turnOver = [this] {
        const bool showsTrend = _showJacketButton->GetNode()->IsActive();
        _showJacketButton->SetActive(!showsTrend);
        _showTrendButton->SetActive(showsTrend);
    };
    OnPress(this, _showTrendButton, turnOver, OutgameSE::RatingChange);
    OnPress(this, _showJacketButton, turnOver, OutgameSE::RatingChange);
    OnPress(this, _difficultyChangeButton, [this] { ShowNextDifficulty(); });
}

void MusicJacketAndTrendView::ShowJacket(const MusicMaster* music)
{
    if (std::exchange(_music, music) != music)
        ShowTexture(music->GetTextureAsync(), _jacketImage);
}

void MusicJacketAndTrendView::ShowChart(const ChartMaster* chart)
{
    constexpr float AnimationSeconds = 0.2f;
    constexpr std::size_t TrendCount = 5;

    _chart = chart;
    _chartDesignerName->Run(chart ? chart->Designer()->Name : "-");
    const bool hasTrends = chart && chart->Trends.size() == TrendCount;
    _trendGraph->AnimateAsync(hasTrends ? chart->Trends : std::vector(TrendCount, 0.f), AnimationSeconds).Forget();
    if (chart)
        _difficulty->SetData(chart->Difficulty);
}

void MusicJacketAndTrendView::ShowNextDifficulty()
{
    const ChartDifficulty shown = _chart ? _chart->Difficulty : ChartDifficulty::None;
    const ChartMaster* next = nullptr;
    for (int steps = 1; !next && steps <= std::ssize(EnumValues<ChartDifficulty>()); ++steps)
        next = ChartMaster::Get(_music->Id, EnumExtensions::GetNext(shown, steps));
    ShowChart(next);
}
