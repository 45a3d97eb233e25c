#include "net/ApiClient.h"
#include "shared/api/ISystemService.h"
#include "shared/objects/Tutorial.h"
#include "shared/services/ActionLogType.h"

namespace Shared::Objects {

static Task<> SendAndIgnoreFailureAsync(Services::ActionLogType type, std::int64_t id)
{
    static_cast<void>(co_await Outcome(ApiClient::Create<Services::ISystemService>().SendActionLogAsync(type, id)));
}

void ActionLogTypeExtensions::Send(Services::ActionLogType type, std::int64_t id)
{
    SendAndIgnoreFailureAsync(type, id).Forget();
}

void TutorialActionId::SendTutorialAction(TutorialActionType actionType, int property)
{
    ActionLogTypeExtensions::Send(Services::ActionLogType::TutorialActions,
                                  std::to_underlying(actionType) * ActionTypeDigit + property);
}

} // namespace Shared::Objects
