#include "features/missions/MissionPresenterBase.h"

#include "app/header/MenuButtonModule.h"
#include "features/navigator/CharacterModule.h"
#include "net/ApiClient.h"
#include "shared/api/IMissionService.h"
#include "shared/services/HomeRecords.h"

using namespace Shared::Services;

REGISTER_COMPONENT(MissionPresenterBase, StandardSceneBase);

Task<> MissionPresenterBase::ShowNavigatorAsync(bool hasReward)
{
    co_await _characterModule->ShowRandomAsync(Live2DUIPosition::Left, /*reloadSpecialCharacter*/ true);
    if (hasReward)
        _characterModule->TalkAsync(Live2DUIChatCategory::Mission, /*forcePlayNext*/ true).Forget();
}

Task<> MissionPresenterBase::ShowHostAsync(const CharacterMaster* host, bool hasReward)
{
    const auto line = hasReward ? Live2DUIChatCategory::Mission : Live2DUIChatCategory::MenuCommon;
    return _characterModule->ShowAsync(CharacterModule::LoadingCharacter{host}, line, Live2DUIPosition::Left);
}

void MissionPresenterBase::TellMenu(const MissionStatusResponse& response)
{
    const auto waiting =
        std::ranges::count_if(response.MissionStatuses, [](const auto& group) { return group.second.RewardBadge; });
    MenuButtonModule::UpdateNotification(HomeNotificationType::Mission, static_cast<int>(waiting));
}

Task<> MissionPresenterBase::AskForMenuAsync()
{
    TellMenu(co_await ApiClient::Create<IMissionService>().GetMissionStatusAsync());
}
