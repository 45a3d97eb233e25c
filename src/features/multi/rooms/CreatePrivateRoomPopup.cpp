#include "features/multi/rooms/CreatePrivateRoomPopup.h"

#include "features/multi/rooms/MultiRoomSelectCell.h"
#include "features/multi/rooms/MultiRoomSelectHelper.h"
#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"
#include "framework/appbase/Option.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "shared/Player.h"
#include "shared/logic/RoomRules.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(CreatePrivateRoomPopup, QZVPopupContentBase);

namespace {

// A free function, because a coroutine of the popup would end when the screen of the new room opens and the popup is
// closed.
Task<> CreateAsync(Ref<CreatePrivateRoomPopup> popup, Shared::Services::PrivateRoomRequest request)
{
    co_await MultiRoomSelectHelper::WithoutLinksAsync(SceneManager::LoadSceneAsync<PrivateMultiMatchingPresenter>(
        [request](auto screen) { return screen->InitializeAsync(request); }));
    if (popup)
        co_await popup->HideAsync();
}

} // namespace

Task<> CreatePrivateRoomPopup::ShowAsync(int roomId, const EventMaster* eventMaster)
{
    SetTitle(CommonTextType::CreatePrivateRoom);
    co_await AddCloseButtonAsync(CommonTextType::Cancel);

    const MultiRoomMaster* room = MultiRoomMaster::Get(roomId);
    const auto* bonus = Shared::Logic::BonusInRoom(room->Type, eventMaster);
    const bool isFairUse = Option::Current().IsShowOnlyFairUseMusic;
    _fairUseText->SetText(GetText(isFairUse ? CommonTextType::FairUseMusicOnly : CommonTextType::AllMusic));
    _commentInput->SetText(GetText(CommonTextType::CreateRoomDefaultComment));
    co_await _roomCell->SetDataAsync(room, Player::GetMainDeckParameterDetail(bonus).Total);

    co_await AddButtonAsync(CommonTextType::Create, [this, roomId, eventMaster, isFairUse] {
        return CreateAsync(this, {.RoomId = roomId,
                                  .EventId = eventMaster ? eventMaster->Id : 0,
                                  .Comment = _commentInput->Text(),
                                  .IsFairUse = isFairUse});
    });
    co_await ShowAsync();
}
