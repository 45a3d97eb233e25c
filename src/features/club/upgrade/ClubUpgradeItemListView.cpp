#include "features/club/upgrade/ClubUpgradeItemListView.h"

#include "features/club/customize/ClubCustomizeSpotCell.h"
#include "shared/Player.h"
#include "ui/tabs/ScrollToggleExtensions.h"

#include <ranges>

REGISTER_COMPONENT(ClubUpgradeItemListView);

bool ClubUpgradeItemListView::CanUpgrade(const ClubItemSpotMaster* spot)
{
    return std::ranges::any_of(Player::Data->Inventory.ClubItems | std::views::values, [spot](const auto& item) {
        return item->IsKnown() && item->Master()->Spot() == spot && item->HasNextLevel();
    });
}

void ClubUpgradeItemListView::Initialize(std::shared_ptr<ClubCustomizeModel> model)
{
    SelectableVerticalGridListManager::Initialize(model);
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
        if (CanUpgrade(spot))
            _spotCells[spot] = _spotCellBase->Clone(spot->Name, [model, spot] { model->SelectedSpot.Set(spot); });
    }
    _refill = ScrollToggleExtensions::Bind(model->SelectedSpot, Ref<ClubUpgradeItemListView>(this));
}

void ClubUpgradeItemListView::UpdateView()
{
    const ClubItemSpotMaster* selected = _context->SelectedSpot.Get();
    for (const auto& [spot, cell] : _spotCells)
        cell->SetSelected(spot == selected);
    _refill(_context->ItemsFor(selected), selected);
}
