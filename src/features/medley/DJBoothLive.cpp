#include "features/medley/DJBoothLive.h"

#include "features/club/screen/ClubPresenter.h"
#include "features/medley/DJBoothModel.h"
#include "framework/scene/SceneManager.h"

DJBoothLive& DJBoothLive::SetDJBoothData(const DJBoothModel& model, std::string setTitle, bool isSharedSetList)
{
    DJBoothData = {.UserIdx = model.Profile->Id, .Title = std::move(setTitle)};
    DJBoothOwnerProfile = model.Profile;
    ClubCards = model.Cards;
    IsSharedSetList = isSharedSetList;
    _club = model.Club;
    return *this;
}

LiveKind::MusicInfo DJBoothLive::GetMusicInfo(const LiveStartInfo&) const
{
    return {DJBoothData.Title, DJBoothOwnerProfile->Nickname};
}

Type DJBoothLive::BackSceneType() const
{
    return Type::Of<ClubPresenter>();
}

bool DJBoothLive::GoToOthersDjBoothOndemand() const
{
    if (!IsDirectOtherMedley)
        return false;
    // A club that was opened by a link has no hub below it.
    if (const Type hub = Type::Named("LiveModeSelectPresenter"); hub && SceneManager::ExistsInStack(hub))
        SceneManager::DropSceneStack([hub](Type type) { return type == hub; });
    ClubPresenter::VisitAsync(DJBoothData.UserIdx).Forget();
    return true;
}
