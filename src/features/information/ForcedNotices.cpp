// Notices that the server wants to be read: home shows them by itself.

#include "app/home/HomeShare.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "shared/services/HomeRecords.h"

using Shared::Objects::Information;

namespace {

// One that is queued twice, or has been read meanwhile, is shown once.
Task<> ShowForcedNoticeAsync(Information notice)
{
    InformationSaveData readMarks = InformationSaveData::Load();
    if (readMarks.IsRead(notice))
        co_return;
    readMarks.MarkAsRead({notice});
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    const auto leaves = std::make_shared<bool>(false);
    popup->OnLoadScene().Subscribe(Owner::Program(), [leaves] { *leaves = true; });
    popup->OnHide.Add(Owner::Program(), [] { HomeShare::Refresh(); });
    co_await popup->ShowAsync(notice);
    co_await popup->WaitHideAsync();
    if (*leaves)
        co_await CancelHere();
}

const HomeShare forcedNotices(HomeTurn::Notices, [](const auto& news, HomeShare::Notices& notices) {
    for (const Information& notice : news.ForceShowInformation)
        notices.push_back([notice] { return ShowForcedNoticeAsync(notice); });
});

} // namespace
