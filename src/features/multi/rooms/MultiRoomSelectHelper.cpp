#include "features/multi/rooms/MultiRoomSelectHelper.h"

#include "app/links/DeepLinkManager.h"
#include "features/multi/rooms/MultiMatchingPresenter.h"
#include "features/voltage/VoltageCautionPopup.h"
#include "framework/appbase/OneTimePopup.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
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
    const auto entered = co_await Outcome(WithoutLinksAsync(SceneManager::LoadSceneAsync<MultiMatchingPresenter>(
        [roomId, eventMaster](auto screen) { return screen->InitializeAsync(roomId, eventMaster); })));
    if (entered)
        co_return;
    const RpcError* error = entered.As<RpcError>();
    if (!error)
        entered.Rethrow();
    // Of the first two the player has read already.
    if (error->Is(ApiStatusCode::TemporaryUnavailable) || error->Is(ApiStatusCode::ApiNeedsClientUpdate))
        co_return;
    if (error->Is(ApiStatusCode::TermsNotValid))
        co_await Popup("確認").ShowOkPopupAsync(CommonTextType::EventEnded);
    else if (error->Is(ApiStatusCode::PrivateRoomCannotJoin))
        co_await Popup("確認").ShowOkPopupAsync("這個房間剛剛開始了。\n請再找一次。");
    else
        co_await Popup("確認").ShowApiErrorPopupAsync(error->Status());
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
