#include "features/medley/difficulty/MedleyChartDifficultySelector.h"

#include "features/medley/MedleyChartView.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/widgets/ChartDifficultySelector.h"
#include "features/music/widgets/ClearInfoView.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/music/widgets/DifficultySelectModel.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/music/ChartMaster.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MedleyChartDifficultySelector);

void MedleyChartDifficultySelector::Initialize(Models models, bool isForceShow)
{
    _models = std::move(models);
    _isForceShow = isForceShow;
    _isAllMode = IsMedley();

    _selector->OnChangeDifficulty().Subscribe(this, [this](ChartDifficulty difficulty) {
        if (!_isDisabled)
            ChangeDifficulty(difficulty);
    });
    for (const Ref<Button>& button : _toggleModeButtons) {
        button->SetActive(IsMedley());
        OnPress(this, button, [this] {
            _isAllMode = !_isAllMode;
            Refresh();
        });
    }
    for (std::size_t place = 0; place < _chartViews.size(); ++place) {
        _chartViews[place]->SetActive(place < _models.size());
        if (place < _models.size())
            OnPress(this, _chartViews[place]->GetButton(), [this, place] { SelectSong(place); });
    }
    Refresh();
}

std::vector<std::shared_ptr<ChartModel>> MedleyChartDifficultySelector::CurrentSelectModels() const
{
    std::vector<std::shared_ptr<ChartModel>> charts;
    for (const auto& model : _models)
        charts.push_back(model->ChartModel());
    return charts;
}

void MedleyChartDifficultySelector::DisableChange()
{
    _isDisabled = true;
    _selector->DisableChange();
    for (const Ref<Button>& button : _toggleModeButtons)
        button->SetInteractable(false);
}

Task<> MedleyChartDifficultySelector::PlayPreviewAsync()
{
    return _preview.PlayAsync(_models.at(_current)->ChartModel()->Master->Music());
}

void MedleyChartDifficultySelector::ChangeDifficulty(ChartDifficulty difficulty)
{
    _isAllMode ? ChangeAll(difficulty) : ChangeCurrent(difficulty);
    Refresh();
}

void MedleyChartDifficultySelector::ChangeAll(ChartDifficulty difficulty)
{
    std::size_t changed = 0;
    for (const auto& model : _models)
        changed += model->ChangeChartDifficulty(difficulty);
    if (changed > 0)
        SaveDifficulty(difficulty);
    // Only Expert charts can be locked, so only Expert needs a message. If the player chooses Easy, for example, and a
    // song has no Easy chart, the song's cell shows which difficulty is used instead.
    if (difficulty == ChartDifficulty::Expert && changed < _models.size())
        Popup(CommonTextType::ExpertLocked).ShowOkPopupAsync(CommonTextType::ExpertLockedMusicHardSelected).Forget();
}

void MedleyChartDifficultySelector::ChangeCurrent(ChartDifficulty difficulty)
{
    DifficultySelectModel& model = *_models.at(_current);
    if (!model.ChangeChartDifficulty(difficulty)) {
        // An update may have removed the chart since its button was shown. Then there is nothing to explain, and
        // Refresh() disables the button.
        if (const auto* wanted = ChartMaster::Get(model.ChartModel()->Master->MusicPrimaryKey, difficulty))
            Popup().ShowOkPopupAsync(wanted->LockedTextForPopup()).Forget();
    } else if (!IsMedley()) {
        SaveDifficulty(difficulty);
    }
}

void MedleyChartDifficultySelector::SaveDifficulty(ChartDifficulty difficulty) const
{
    MusicSelectSaveData saveData = MusicSelectSaveData::Load();
    saveData.SetDifficulty(difficulty, IsMedley());
    saveData.Save();
}

void MedleyChartDifficultySelector::SelectSong(std::size_t place)
{
    if (_isDisabled || !_models.at(place)->ChartModel()->Master->Music()->IsValidTermForceShow(_isForceShow))
        return;
    _isAllMode = false;
    _current = place;
    PlayPreviewAsync().Forget();
    Refresh();
}

void MedleyChartDifficultySelector::Refresh()
{
    _allModePanel->SetActive(_isAllMode);
    _singleModePanel->SetActive(!_isAllMode);
    const auto charts = CurrentSelectModels();
    for (std::size_t place = 0; place < std::min(charts.size(), _chartViews.size()); ++place)
        _chartViews[place]
            ->SetDataAsync(charts[place]->Master, !_isAllMode && place == _current, _isForceShow)
            .Forget();

    if (_isAllMode) {
        const auto difficultyOf = [](const auto& chart) { return chart->Master->Difficulty; };
        const ChartDifficulty first = difficultyOf(charts.at(0));
        const bool isShared = std::ranges::count(charts, first, difficultyOf) == std::ssize(charts);
        _selector->SetDifficulty(isShared ? first : ChartDifficulty::None);
        return;
    }
    const ChartModel& current = *charts.at(_current);
    _musicName->Run(current.Master->Music()->GetNameOrHiddenString());
    _stars->Show(current.Master->MusicPrimaryKey);
    _clearInfoView->UpdateData(current, ScoreViewType::Score);
    _selector->SetData(current.Master);
}
