#include "features/options/sounds/packs/LiveSEPackContentView.h"

#include "features/options/sounds/slots/LiveSEButton.h"

REGISTER_COMPONENT(LiveSEPackContentCell);
REGISTER_COMPONENT(LiveSEPackContentView);

void LiveSEPackContentCell::UpdateData(const LiveSEMaster* const& sound)
{
    _seButton->SetData(sound);
}

void LiveSEPackContentView::Select(const LiveSEMaster* sound)
{
    _selected = sound;
    for (int id = FirstListItemID(); id <= LastListItemID(); ++id)
        UpdateData(_listItemViewList[id % ViewCount()], id);
}

// Sets the mark again whenever a cell is filled, because the list reuses its cells for other sounds.
void LiveSEPackContentView::UpdateData(Ref<LiveSEPackContentCell> view, int dataId)
{
    SelectableVerticalGridListManager::UpdateData(view, dataId);
    view->Select(_dataList[dataId] == _selected);
}
