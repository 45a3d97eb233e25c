#include "features/medley/DJBoothLive.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "core/Log.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/medley/DJBoothModel.h"
#include "framework/scene/SceneManager.h"
#include "net/UnlessRefused.h"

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

Task<bool> DJBoothLive::GoToOthersDjBoothOndemand()
{
    if (!IsDirectOtherMedley)
        co_return false;
    // When the player leaves the club, the screen LiveModeSelect should open, so all screens above it are removed from
    // the back stack. If the player has come by a link to a club, LiveModeSelect is not on the stack, and nothing is
    // removed.
    if (const Type hub = Type::Named("LiveModeSelectPresenter"); hub && SceneManager::ExistsInStack(hub))
        SceneManager::DropSceneStack([hub](Type type) { return type == hub; });
    const auto visit = co_await Outcome(UnlessRefused(ClubPresenter::VisitAsync(DJBoothData.UserIdx)));
    RunGuarded([&visit] { visit.Rethrow(); });
    co_return (visit && *visit) || !co_await StaysAfterFailureAsync();
}
