#include "app/account/signin/PendingSignIn.h"

#include "app/account/TransferSteps.h"
#include "app/account/signin/SNSLoginManagerBase.h"
#include "app/account/signin/StartedSignInSaveData.h"
#include "framework/appbase/Popup.h"

using Shared::Objects::SNSDeepLinkData;

namespace {

Task<> ContinueAsync(Ref<SNSLoginManagerBase> manager, SNSDeepLinkData result)
{
    if (result.IsRegister()) {
        co_await manager->DoRegisterAsync(result);
        co_await TransferSteps::ShowLinkedAsync(result.Target);
    } else {
        co_await manager->DoTransferAsync(result);
        TransferSteps::RestartAsync().Forget();
    }
}

} // namespace

Task<> ResumePendingSignInAsync(Ref<Node> host)
{
    const auto result = StartedSignInSaveData::TakeResult();
    if (!result)
        co_return;

    const Ref<Node> node = Node::New("SignIn", host);
    const OnExit dispose([node] { Destroy(node); });
    const auto manager = SNSLoginManagerBase::Create(result->Target, node);

    co_await Popup().ShowOkPopupAsync(CommonTextType::ContinueSNSTransferConfirm);
    if (!manager)
        co_return;

    const auto outcome = co_await Outcome(ContinueAsync(manager, *result));
    if (!outcome)
        co_await TransferSteps::ShowRefusalAsync(outcome, result->Target);
}
