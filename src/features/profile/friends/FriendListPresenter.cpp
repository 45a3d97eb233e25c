#include "features/profile/friends/FriendListPresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "features/profile/friends/FriendListManager.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(FriendListPresenter, StandardSceneBase);

Task<> FriendListPresenter::InitializeAsync(std::shared_ptr<FriendListOpenContext> context)
{
    const FriendListContext purpose{.OnSelectedAsync = UserProfilePresenter::VisitAsync,
                                    .OnHandledFriendRequest = [this] { ShowRequestCount(); }};
    co_await _manager->InitializeAsync(purpose, context);
    _titleHeaderModule->UpdateData(CommonTextType::Friend, CommonTextType::List);
    ShowRequestCount();
}

void FriendListPresenter::ShowRequestCount()
{
    const int count = _manager->PendingFriends();
    _friendRequestBadge->SetUp(count);
    MenuButtonModule::UpdateNotification(Shared::Services::HomeNotificationType::FriendRequest, count);
}

namespace {

const SceneLink friendListLink("FriendList", [](const LinkItems&) {
    return SceneLink::With<FriendListPresenter>([context = std::make_shared<FriendListOpenContext>()](auto screen) {
        return screen->InitializeAsync(context);
    });
});

class FriendListDebugStarter : public DebugStarterBase<FriendListPresenter> {
    Task<> InitializeAsync(Ref<FriendListPresenter> screen) override { return screen->InitializeAsync(_context); }

    std::shared_ptr<FriendListOpenContext> _context = std::make_shared<FriendListOpenContext>();
};

} // namespace

REGISTER_COMPONENT(FriendListDebugStarter);
