#include "features/mileage/MileageHelper.h"

#include "app/home/HomeNews.h"
#include "features/mileage/MileageRankPopup.h"
#include "features/mileage/NextMileageCheckSaveData.h"
#include "master/system/GameDay.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/DateTimeHelper.h"

static const HomeNews rankOfNextMonth(HomeOrder::NextMileage, MileageHelper::CheckNextMonthAsync);

Date MileageHelper::GetUpdateDay()
{
    const Date today = StartOfGameDay(DateTimeHelper::Now());
    return today.AddDays(1 - today.Day()).AddMonths(1);
}

Task<Shared::Services::MileageStatus> MileageHelper::GetMileageStatusAsync()
{
    const auto status = co_await Outcome(ApiClient::Create<Shared::Services::IUserService>().GetMileageStatusAsync());
    if (!status)
        co_await ExplainRefusalAsync(status);
    co_return *status;
}

Task<> MileageHelper::CheckNextMonthAsync()
{
    if (!NextMileageCheckSaveData::Load().HasUseDiamondRecord())
        co_return;
    const int point = (co_await GetMileageStatusAsync()).Point;

    // Loads the saved data again, because another check may have run during the call. The result is saved before the
    // popup opens. So the same rise is not announced again if the player leaves the home screen while the popup is
    // open.
    auto saveData = NextMileageCheckSaveData::Load();
    if (!saveData.HasUseDiamondRecord())
        co_return;
    const std::string updateDay = DateTimeHelper::ToStringJP(GetUpdateDay(), "yyyy/MM/dd");
    const bool hasRisen = saveData.IsRankedup(updateDay, point);
    saveData.Save(updateDay, point);
    if (!hasRisen)
        co_return;
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MileageRankPopup>();
    co_await popup->ShowNextMonthRankAsync(point);
    co_await popup->WaitHideAsync();
}
