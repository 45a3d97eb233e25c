#include "features/information/InformationListView.h"

REGISTER_COMPONENT(InformationListView);

void InformationListView::SetList(std::vector<Shared::Objects::Information> notices, float contentPosition)
{
    VerticalGridListManager::SetList(std::move(notices), contentPosition);
    for (const Ref<InformationListCell>& cell : _listItemViewList) {
        cell->OnRead.Add(this, [this] { OnRead.Invoke(); });
        cell->OnLoadScene.Add(this, [this] { OnLoadScene.Invoke(); });
    }
}
