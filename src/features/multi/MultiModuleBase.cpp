#include "features/multi/MultiModuleBase.h"

#include "app/header/StatusHeaderModule.h"
#include "app/links/ChangeOrGoToTitle.h"
#include "engine/canvas/Rect.h"
#include "engine/net/RpcError.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/stamps/StampModule.h"
#include "framework/appbase/BackgroundModule.h"

REGISTER_COMPONENT(MultiModuleBase, FadeModuleBase);

Task<> MultiModuleBase::InitializeAsync()
{
    _statusHeaderModule->DisableButtons();
    return {};
}

void MultiModuleBase::OfferStamps(std::vector<Ref<Rect>> areas)
{
    _stampModule
        ->InitializeAsync(Ref<MultiConnectionHolderModule>(_holder), std::move(areas), StampModule::ButtonPlace::Corner)
        .Forget();
}

Task<> MultiModuleBase::UnlessTooLateAsync(Task<> call)
{
    const auto outcome = co_await Outcome(std::move(call));
    const RpcError* refusal = outcome.As<RpcError>();
    if (!refusal || !refusal->Is(Shared::Services::ApiStatusCode::ConditionNotSatisfied))
        outcome.Rethrow();
}

bool MultiModuleBase::IsRoomLost() const
{
    return _holder && _holder->IsLost();
}

Task<> MultiModuleBase::FollowOrLeaveAsync(Ref<MultiConnectionHolderModule> room, Task<> opening)
{
    if (co_await IsStuckAfterAsync(std::move(opening)) && room)
        room->Disconnect();
}

Task<> MultiModuleBase::CancelOpeningAsync()
{
    co_await CancelHere();
}

Task<> MultiModuleBase::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundModule::Mode::Live));
}
