#include "features/mileage/MileageRankPopup.h"

#include "app/home/HomeNews.h"
#include "app/tutorial/TutorialManager.h"
#include "features/mileage/MileageCommonView.h"
#include "features/mileage/MileageRewardConfirmPopup.h"
#include "features/mileage/MileageTopPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/missions/MileageMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/services/HomeRecords.h"

REGISTER_COMPONENT(MileageRankPopup, QZVPopupContentBase);

namespace {

Task<> TellRankAsync(MileageRank rank)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MileageRankPopup>();
    co_await popup->ShowCurrentMonthRankAsync(rank);
    co_await popup->WaitHideAsync();
}

const HomeNews rankOfThisMonth(HomeOrder::Mileage, [](const auto& news, HomeNews::Notices& notices) {
    if (news.MileageRank && !TutorialManager::IsTutorial())
        notices.push_back([rank = *news.MileageRank] { return TellRankAsync(rank); });
});

} // namespace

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

    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::ToMileage, [this] {
        HideAsync().Forget();
        return OpenPopupAsync<MileageTopPopup>();
    });
    co_await ShowAsync();
}
