#include "features/multi/picks/MultiMusicSelectWindowView.h"

#include "features/multi/MultiTicker.h"
#include "features/multi/picks/MultiMusicSelectCells.h"
#include "features/music/detail/MusicJacketAndTrendView.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(MultiMusicSelectWindowView, MusicDetailWindowBase);

void MultiMusicSelectWindowView::SetSelected()
{
    _isSelected = true;
    for (const Ref<Button> button : std::initializer_list<Ref<Button>>{_decideButton, _randomButton, _delegationButton})
        button->SetInteractable(false);
    _awaitingTicker->ShowAsync().Forget();
}

void MultiMusicSelectWindowView::HideWaitMessage()
{
    _awaitingTicker->HideImmediately();
}

void MultiMusicSelectWindowView::OnSelectChart(ChartItem chart)
{
    if (_isSelected)
        return;
    MusicDetailWindowBase::OnSelectChart(chart);
    const MusicMaster* music = chart->Master->Music();
    // The button is enabled for every song that the player owns, even if the selected chart is locked. The difficulty
    // is chosen on a later screen.
    _decideButton->SetInteractable(Player::IsOwnedMusic(music));
    _jacket->SetDataChangeDifficulty(music->Id);

    const auto models = Player::GetAllDifficultyChartModels(music->Id);
    for (std::size_t index = 0; index < _difficultyCells.size(); ++index) {
        const auto difficulty = static_cast<ChartDifficulty>(index + 1);
        const auto found = models.find(difficulty);
        const std::shared_ptr<ChartModel> model = found == models.end() ? nullptr : found->second;
        _scoreCells[index]->SetData(model, CurrentScoreViewType());
        _comboCells[index]->SetData(model);
        _difficultyCells[index]->SetData(difficulty, model ? model->Master->LevelText() : "-");
    }
}
