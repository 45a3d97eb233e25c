#include "server/players/TutorialProgress.h"

#include "master/music/MusicMaster.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

void ReachTutorialPhase(TutorialPhase phase)
{
    Player::Data->TutorialPhase = TutorialPhaseExtensions::Update(Player::Data->TutorialPhase, phase);
}

std::optional<std::string> DownloadFilterForTutorial()
{
    if (TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase))
        return std::nullopt;
    std::string filter = "Master/,AssetBundles/,adv/,global_parameter_table.txt,LiveStartCutin/,"
                         "plain/adv/,plain/se/,plain/bgm/,plain/voice/";
    for (const TutorialMusicMaster* lent : TutorialMusicMaster::GetList())
        if (const MusicMaster* song = MusicMaster::GetOrDefault(lent->Id))
            filter += fmt::format(",plain/{},{}", song->MusicFileName(), song->JacketPath(false));
    return filter;
}

} // namespace Server
