#include "features/missions/MissionPresenterBase.h"

#include "features/navigator/CharacterModule.h"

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
