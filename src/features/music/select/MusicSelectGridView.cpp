#include "features/music/select/MusicSelectGridView.h"

#include "assets/sound/SoundExtensions.h"
#include "features/music/select/MusicSelectCell.h"

REGISTER_COMPONENT(MusicSelectGridCell);
REGISTER_COMPONENT(MusicSelectGridView);

Event<>& MusicSelectGridCell::OnSelected()
{
    return SoundExtensions::AddSE(_cell->GetButton()->OnClick);
}

void MusicSelectGridCell::UpdateData(const ChartItem& item)
{
    _cell->UpdateData(item);
}

void MusicSelectGridView::SetData(std::vector<ChartItem> items)
{
    SetContentPosition();
    _pickupChart = nullptr;
    SetList(std::move(items), _storedPosition);
    for (const Ref<MusicSelectGridCell>& view : _listItemViewList) {
        const Ref<MusicSelectCell> cell = view->Cell();
        cell->GetButton()->OnHold().Subscribe(this, [this, cell] { _onHold.Emit(cell->Model()); });
    }
}

void MusicSelectGridView::Select(const ChartItem& item, bool needsRestorePosition)
{
    _pickupChart = item;
    _playsZoom = !needsRestorePosition;
    for (const Ref<MusicSelectGridCell>& view : _listItemViewList) {
        const Ref<MusicSelectCell> cell = view->Cell();
        cell->Model() == item ? cell->StartSelectAnimation(_playsZoom) : cell->StopSelectAnimation();
    }

    const auto index = static_cast<int>(std::ranges::find(_dataList, item) - _dataList.begin());
    if (index == std::ssize(_dataList))
        return;
    const ScrollSnapMode mode = needsRestorePosition ? ScrollSnapMode::StoredPosition
                                : _isOneLineMode     ? ScrollSnapMode::Center
                                                     : ScrollSnapMode::TopLeft;
    UpdateSelection(index, {.Mode = mode, .SnapDuration = 0.05f, .EaseType = Ease::OutCubic});
}

void MusicSelectGridView::UpdateData(Ref<MusicSelectGridCell> view, int dataId)
{
    SelectableVerticalGridListManager::UpdateData(view, dataId);
    if (_dataList[dataId] == _pickupChart)
        view->Cell()->StartSelectAnimation(_playsZoom);
}
