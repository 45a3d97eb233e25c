#include "features/multi/rooms/MultiRoomSelectHelper.h"

#include "app/links/DeepLinkManager.h"
#include "features/multi/rooms/MultiMatchingPresenter.h"
#include "features/voltage/VoltageCautionPopup.h"
#include "framework/appbase/OneTimePopup.h"
#include "framework/appbase/Option.h"
#include "framework/scene/SceneManager.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"

using Shared::Services::ApiStatusCode;

Task<> MultiRoomSelectHelper::ConfirmJoinAsync(bool isBattle, int roomId, const EventMaster* eventMaster,
                                               std::function<Task<VoltageRecoveryChoices>()> showVoltageRecoveryPopup)
{
    const auto hasStamina = [] { return Player::Data->Voltage.GetCurrentValue() > 0; };
    if (isBattle) {
        if (!co_await VoltageCautionPopup::ConfirmVoltageConsumeAsync())
            co_return;
        if (!hasStamina())
            co_await showVoltageRecoveryPopup();
        if (!hasStamina())
            co_return;
    }
    if (Option::Current().IsShowOnlyFairUseMusic
        && !co_await OneTimePopup::ShowOkCancelPopupAsync(CommonTextType::FairUseMusicWarning))
        co_return;
    JoinAsync(roomId, eventMaster).Forget();
}

Task<> MultiRoomSelectHelper::JoinAsync(int roomId, const EventMaster* eventMaster)
{
    co_await UnlessRefused(
        WithoutLinksAsync(SceneManager::LoadSceneAsync<MultiMatchingPresenter>(
            [roomId, eventMaster](auto screen) { return screen->InitializeAsync(roomId, eventMaster); })),
        {{ApiStatusCode::TermsNotValid, CommonTextType::EventEnded},
         {ApiStatusCode::PrivateRoomCannotJoin, "這個房間剛剛開始了。\n請再找一次。"}});
}

Task<> MultiRoomSelectHelper::WithoutLinksAsync(Task<> entering)
{
    bool hasEntered = false;
    const OnExit restore([&hasEntered] {
        if (!hasEntered)
            DeepLinkManager::SetEnabled(true);
    });
    DeepLinkManager::SetEnabled(false);
    co_await entering;
    hasEntered = true;
}
