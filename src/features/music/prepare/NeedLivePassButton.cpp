#include "features/music/prepare/NeedLivePassButton.h"

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "shared/consts/Consts.h"
#include "shared/services/PurchaseRecords.h"
#include "ui/effects/TextureExtensions.h"

namespace {

// Shows what the live pass gives. A button leads to the shop, except in rooms, where the other members are waiting.
class NeedLivePassPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override
    {
        SetTitle(CommonTextType::NeedLivePassPopupTitle);
        const Shared::Services::PurchaseItemBase pass{.Id = Shared::Consts::PurchaseConsts::LivePassId};
        ShowTexture(pass.ImagePath(), _image);
        co_await AddCloseButtonAsync();
        if (!IsWaitedForInRoom())
            co_await CreateLivePassButtonAsync();
        co_await QZVPopupContentBase::ShowAsync();
    }

private:
    static bool IsWaitedForInRoom()
    {
        return SceneManager::CurrentScene().As<MultiDifficultySelectPresenterBase>() != nullptr;
    }

    Wired<TextureImage> _image{this, "_image"};
};

} // namespace

REGISTER_COMPONENT(NeedLivePassPopup, QZVPopupContentBase);
REGISTER_COMPONENT(NeedLivePassButton);

Task<> NeedLivePassButton::InitializeAsync(std::function<void()> onClick)
{
    _hasLivePass = co_await SubscriptionIAPManager::IsSubscribedLivePassAsync();
    _lockObject->SetActive(!_hasLivePass);
    OnPress(this, _button, [this, onClick] {
        if (!_hasLivePass)
            OpenPopupAsync<NeedLivePassPopup>().Forget();
        else if (onClick)
            onClick();
    });
}
