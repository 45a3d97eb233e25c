#include "features/club/guestbook/ScoreLogView.h"

#include "features/medley/MedleyIconGrid.h"
#include "features/music/select/ScoreToggleButton.h"
#include "framework/ui/OnPress.h"
#include "ui/extensions/EnumExtensions.h"
#include "ui/text/LoopText.h"

using Shared::Services::DJBoothScoreLog;

REGISTER_COMPONENT(ScoreLogView);

Task<> ScoreLogView::InitializeAsync(std::shared_ptr<const ScoreLogViewContext> context)
{
    Initialize(std::move(context));
    OnPress(this, _sortButton, [this] {
        _sortType = EnumExtensions::GetNext(_sortType);
        Render();
    });
    _scoreToggleButton->OnChange().Subscribe(this, [this] { Render(); });
    return _scoreToggleButton->InitializeAsync();
}

void ScoreLogView::SetData(std::shared_ptr<ScoreLogModel> model)
{
    _model = std::move(model);
    Render();
}

void ScoreLogView::Render()
{
    _sortTypeText->SetText(EnumText(_sortType));
    _heading->SetActive(_model != nullptr);
    std::vector<DJBoothScoreLog> logs;
    if (_model) {
        _medleyGrid->SetData(_model->Musics, false);
        _setListName->Run(_model->Title);
        logs = _model->GetLogs(_sortType, _scoreToggleButton->CurrentType());
    }
    _emptyMessage->SetActive(logs.empty());
    SetList(std::move(logs));
    for (const Ref<ScoreLogListCell>& cell : _listItemViewList)
        cell->OnPressedDelete().Subscribe(this, [this](const DJBoothScoreLog& log) { _onPushDelete.Emit(log); });
}
