// The part of IDJBoothService with which players arrange their own set lists.

#include "master/music/MusicMaster.h"
#include "server/calls/Routes.h"
#include "server/players/DJBooth.h"
#include "server/players/PlayerTexts.h"
#include "server/players/TutorialProgress.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

DJBoothMedley& OwnSetlist(Call& call, int setlistId)
{
    const auto setlists = SetlistsOf(call, call.UserId());
    const auto setlist = std::ranges::find(setlists, setlistId, &DJBoothMedley::SetlistId);
    Require(setlist != setlists.end(), ApiStatusCode::BadRequest, "The player has no such set list");
    return **setlist;
}

std::vector<int> OpenSetlistIds(Call& call)
{
    std::vector<int> ids;
    for (const DJBoothMedley* setlist : SetlistsOf(call, call.UserId())) {
        if (setlist->IsActive)
            ids.push_back(setlist->SetlistId);
    }
    return ids;
}

// Sets the songs of a set list: four, or none.
void SetMusic(Call& call, int setlistId, const std::vector<int>& musicIds)
{
    DJBoothMedley& setlist = OwnSetlist(call, setlistId);
    if (std::ranges::equal(musicIds, DJBoothMedley::BlanktMusicIds)) {
        Require(!setlist.IsActive, ApiStatusCode::BadRequest, "An open set list cannot be cleared");
    } else {
        const auto isForMedleys = [](int id) {
            const MusicMaster* music = MusicMaster::GetOrDefault(id);
            // A song may have been withdrawn while the player was choosing. So the status is TermsNotValid, and not
            // BadRequest.
            Require(music || id == 0, ApiStatusCode::TermsNotValid);
            return music && !music->IsLesson() && music->IsValid(ChartSectionType::Middle);
        };
        Require(musicIds.size() == DJBoothMedley::BlanktMusicIds.size() && std::ranges::all_of(musicIds, isForMedleys),
                ApiStatusCode::BadRequest, "These songs make no medley");
    }
    setlist.MusicIds = musicIds;
    if (Player::Data->TutorialPhase == TutorialPhase::FinishCustomize)
        ReachTutorialPhase(TutorialPhase::FinishSetlist);
}

void SetTitle(Call& call, int setlistId, const std::string& title)
{
    CheckPlayerText(title, CommonValueType::DJBoothSetlistTitleMaxLength, Blank::Refused);
    OwnSetlist(call, setlistId).Title = title;
}

std::vector<int> SetActive(Call& call, int setlistId, bool isActive)
{
    DJBoothMedley& setlist = OwnSetlist(call, setlistId);
    const int openCount = static_cast<int>(OpenSetlistIds(call).size());
    if (isActive && !setlist.IsActive) {
        Require(setlist.IsValidMedley(), ApiStatusCode::ConditionNotSatisfied);
        Require(openCount < CommonValueTypeExtensions::GetValue(CommonValueType::DJBoothSetlistActiveLivePassMaxCount),
                ApiStatusCode::LimitExceed);
    } else if (!isActive && setlist.IsActive) {
        Require(openCount > 1, ApiStatusCode::ConditionNotSatisfied, "The last open set list stays open");
    }
    setlist.IsActive = isActive;
    return OpenSetlistIds(call);
}

const Service service([](Routes& routes) {
    routes.AccountPart("a DJ booth", FurnishBooth);
    routes.On(IDJBoothService::SetMedleyMusicAsync, SetMusic);
    routes.On(IDJBoothService::SetMedleyTitleAsync, SetTitle);
    routes.On(IDJBoothService::SetMedleyActiveAsync,
              [](Call& call, int setlistId, bool isActive) { SetActive(call, setlistId, isActive); });
    routes.On(IDJBoothService::SetMedleyActiveAndGetListAsync, SetActive);
    routes.On(IDJBoothService::SwapSetlistAsync, [](Call& call, int firstId, int secondId) {
        std::swap(OwnSetlist(call, firstId), OwnSetlist(call, secondId));
    });
});

} // namespace

} // namespace Server
