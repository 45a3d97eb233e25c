#include "features/multi/rooms/JoinPrivateRoomPopup.h"

#include "features/multi/rooms/MultiRoomSelectHelper.h"
#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"
#include "framework/scene/SceneManager.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(JoinPrivateRoomPopup, QZVPopupContentBase);

Task<> JoinPrivateRoomPopup::ShowAsync()
{
    SetTitle(CommonTextType::JoinPrivateRoom);
    co_await AddCloseButtonAsync(CommonTextType::Cancel);
    co_await AddButtonAsync(CommonTextType::Join, [this] {
        MultiRoomSelectHelper::WithoutLinksAsync(
            SceneManager::LoadSceneAsync<PrivateMultiMatchingPresenter>(
                [key = _keyInput->Text()](auto screen) { return screen->InitializeAsync(key); }))
            .Forget();
        HideAsync().Forget();
    });
    co_await QZVPopupContentBase::ShowAsync();
}
