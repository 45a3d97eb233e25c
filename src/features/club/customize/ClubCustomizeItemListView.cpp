#include "features/club/customize/ClubCustomizeItemListView.h"

#include "features/club/customize/ClubCustomizeSpotCell.h"
#include "ui/tabs/ScrollToggleExtensions.h"

REGISTER_COMPONENT(ClubCustomizeItemListView);

void ClubCustomizeItemListView::Initialize(std::shared_ptr<ClubCustomizeModel> model)
{
    SelectableHorizontalGridListManager::Initialize(model);
    const auto tab = [model](const ClubItemSpotMaster* spot) {
        return [model, spot] {
            if (spot)
                model->SelectedSpot.Set(spot);
        };
    };
    for (const ClubItemSpotCategory category : EnumValues<ClubItemSpotCategory>()) {
        const ClubItemSpotMaster* first =
            ClubItemSpotMaster::FirstOrDefault([category](const auto* spot) { return spot->Catgory == category; });
        _categoryCells[category] = _categoryCellBase->Clone(EnumText(category), tab(first));
    }
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList())
        _spotCells[spot] = _spotCellBase->Clone(spot->Name, tab(spot));
    _refill = ScrollToggleExtensions::Bind(model->SelectedSpot, Ref<ClubCustomizeItemListView>(this));
}

void ClubCustomizeItemListView::UpdateView()
{
    const ClubItemSpotMaster* selected = _context->SelectedSpot.Get();
    for (const auto& [category, cell] : _categoryCells)
        cell->SetSelected(category == selected->Catgory);
    for (const auto& [spot, cell] : _spotCells) {
        cell->SetActive(spot->Catgory == selected->Catgory);
        cell->SetSelected(spot == selected);
    }
    _refill(_context->ItemsFor(selected), selected);
}
