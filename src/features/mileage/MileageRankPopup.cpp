#include "features/mileage/MileageRankPopup.h"

#include "features/mileage/MileageCommonView.h"
#include "features/mileage/MileageRewardConfirmPopup.h"
#include "features/mileage/MileageTopPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/missions/MileageMaster.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(MileageRankPopup, QZVPopupContentBase);

Task<> MileageRankPopup::ShowCurrentMonthRankAsync(MileageRank rank)
{
    SetTitle(CommonTextType::MileageRank);
    return RenderAsync(rank, true);
}

Task<> MileageRankPopup::ShowNextMonthRankAsync(int point)
{
    SetTitle(CommonTextType::MileageRankUp);
    _message->SetText(GetText(CommonTextType::NextMonthMileageRank));
    return RenderAsync(MileageMaster::Get(point)->Rank, false);
}

Task<> MileageRankPopup::RenderAsync(MileageRank rank, bool isPeriod)
{
    _commonView->Render(rank, isPeriod);
    _headerText->SetText(fmt::format(fmt::runtime(_headerText->Text()), EnumText(rank)));
    OnPress(this, _rewardConfirmButton, [rank] { return OpenPopupAsync<MileageRewardConfirmPopup>(rank); });

    co_await AddCloseButtonAsync("關閉");
    co_await AddButtonAsync(CommonTextType::ToMileage, [this] {
        HideAsync().Forget();
        return OpenPopupAsync<MileageTopPopup>();
    });
    co_await ShowAsync();
}
