#include "features/club/visit/ClubVisitModel.h"

#include "features/club/screen/ClubPresenter.h"
#include "features/medley/DJBoothLive.h"
#include "features/medley/DJBoothModel.h"
#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"
#include "features/profile/friends/FriendSelectPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "live/start/LiveStartInfo.h"
#include "net/ApiClient.h"
#include "shared/api/IDJBoothService.h"

using namespace Shared::Services;

Task<> ClubVisitModel::VisitRandomAsync(bool isDirectMedley)
{
    const std::int64_t userId = co_await ApiClient::Create<IDJBoothService>().GetRandomUserIdAsync();
    if (isDirectMedley)
        co_await PlaySetlistAsync(userId);
    else
        co_await ClubPresenter::VisitAsync(userId);
}

Task<> ClubVisitModel::VisitFriendAsync(bool isDirectMedley)
{
    const auto buttonOf = [](const Shared::Objects::FriendProfile&) {
        return FriendSelectButton{GetText(CommonTextType::Visit)};
    };
    for (;;) {
        const std::int64_t userId =
            co_await OpenPopupAsync<FriendSelectPopup>(GetText(CommonTextType::FriendVisit), 0, buttonOf);
        if (userId == 0)
            co_return;
        if (!isDirectMedley)
            co_return co_await ClubPresenter::VisitAsync(userId);
        if (co_await PlaySetlistAsync(userId))
            co_return;
    }
}

// Returns false if the user has no set list that is open to visitors.
Task<bool> ClubVisitModel::PlaySetlistAsync(std::int64_t userId)
{
    const DJBoothModel booth(co_await ClubPresenter::FetchAsync(userId));
    const auto setlists = booth.OpenMedleys();
    if (setlists.empty()) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::SetlistNotSet);
        co_return false;
    }
    const auto live = std::make_shared<DJBoothLive>();
    live->IsDirectOtherMedley = true;
    live->SetDJBoothData(booth, setlists.front()->Title, false);
    MedleyDifficultySelectPresenter::Load(setlists.front()->MusicIds, std::make_shared<LiveStartInfo>(live));
    co_return true;
}
