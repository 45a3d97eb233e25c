#include "features/missions/panels/MissionBannerSelector.h"

#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(MissionBannerSelector);

void MissionBannerSelector::UpdateCells()
{
    MultiPageSelector::UpdateCells();
    const int count = std::min<int>(PageSize(), std::ssize(Data()) - BeginIndex());
    const float height = _places[0]->Height();
    const float pitch = count > 1 ? std::min(height, (GetRect()->Height() - height) / (count - 1)) : height;
    for (int place = 0; place < count; ++place) {
        _places[place]->SetY(-place * pitch);
        const Ref<Node> cell = _places[place]->GetNode();
        BeginIndex() + place > CurrentIndex() ? cell->MoveFirst() : cell->MoveLast();
    }
}
