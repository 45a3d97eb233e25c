// Some notices open by themselves on the home screen, because the server wants every player to read them.

#include "app/home/HomeNews.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "shared/services/HomeRecords.h"

using Shared::Objects::Information;

namespace {

// Shows the notice, unless the player has read it. It may have been queued twice, or the player may have opened it
// meanwhile.
Task<> ShowForcedNoticeAsync(Information notice)
{
    InformationSaveData readMarks = InformationSaveData::Load();
    if (readMarks.IsRead(notice))
        co_return;
    readMarks.MarkAsRead({notice});
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    const auto leaves = std::make_shared<bool>(false);
    popup->OnLoadScene().Subscribe(Owner::Program(), [leaves] { *leaves = true; });
    popup->OnHide.Add(Owner::Program(), [] { HomeNews::Refresh(); });
    co_await popup->ShowAsync(notice);
    co_await popup->WaitHideAsync();
    if (*leaves)
        co_await CancelHere();
}

const HomeNews forcedNotices(HomeOrder::Notices, [](const auto& news, HomeNews::Notices& notices) {
    for (const Information& notice : news.ForceShowInformation)
        notices.push_back([notice] { return ShowForcedNoticeAsync(notice); });
});

} // namespace
