#include "features/mileage/MileageRewardConfirmPopup.h"

#include "engine/layout/CloneShown.h"
#include "features/mileage/MileageCommonView.h"

#include <ranges>

REGISTER_COMPONENT(MileageRewardConfirmPopup, QZVPopupContentBase);

Task<> MileageRewardConfirmPopup::ShowAsync(MileageRank emphasisRank)
{
    SetTitle(CommonTextType::MileageLoginBonus);
    for (const MileageRank rank : EnumValues<MileageRank>() | std::views::reverse) {
        const auto view = CloneShown(_viewBase);
        view->Render(rank, true);
        view->GetNode()->Child(0)->SetActive(rank == emphasisRank);
    }
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
