#include "shared/api/IEpisodeService.h"

#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/players/Ledger.h"
#include "server/players/TownTalks.h"
#include "server/players/TutorialProgress.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Returns the player's points in the event to which the episode belongs, because such points unlock the episodes of an
// event. Returns 0 if the episode belongs to no event. Returns AnyEventPoint when the event's story is open to
// everybody, because its episodes then need no points any more.
int EventPointsFor(Call& call, const EpisodeMaster* episode)
{
    const EventEpisodeMaster* chapter =
        episode->Category == EpisodeCategory::Event ? EventEpisodeMaster::GetOrDefault(episode->Id) : nullptr;
    if (!chapter)
        return 0;
    const EventMaster* event = chapter->Event();
    if (event->IsValidTerm())
        return EventBook(call, event).Points();
    // After the event has ended, its chapters stay closed until its story is opened to everybody.
    Require(event->StoryUnlockDate < DateTimeHelper::Now(), ApiStatusCode::TermsNotValid);
    return IChapterSelectableEpisodeMasterExtensions::AnyEventPoint;
}

bool IsOpen(Call& call, const EpisodeMaster* episode)
{
    if (episode->Category == EpisodeCategory::Card) {
        const std::shared_ptr<Card> card = Player::FindCard(episode->Id);
        return card && card->GetEpisodeStatus() != EpisodeStatus::Locked;
    }
    return episode->IsAvailable(EventPointsFor(call, episode));
}

EpisodeResponse ReadEpisode(Call& call, EpisodeCategory category, int id, bool, int)
{
    const EpisodeMaster* episode = EpisodeMaster::GetOrDefault({category, id});
    Require(episode != nullptr, ApiStatusCode::BadRequest, "There is no such episode");
    const Episode read{category, id, EpisodeStatus::ReadCompleted};
    if (category == EpisodeCategory::Unit)
        ReachTutorialPhase(TutorialPhase::FinishUnitStory);
    if (Player::IsEpisodeRead(category, id))
        return {.Episode = read};

    Require(episode->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(IsOpen(call, episode), ApiStatusCode::ConditionNotSatisfied);
    std::erase_if(Player::Data->Episodes, [&](const Episode& known) { return known.Master() == episode; });
    Player::Data->Episodes.push_back(read);
    Ledger ledger(call);
    ledger.Grant(episode->Rewards());
    EpisodeResponse reply{.Episode = read, .Inventory = ledger.Changes()};
    for (const RewardMaster* reward : episode->Rewards())
        reply.ShowRewards.push_back(reward->ToReward());
    if (category == EpisodeCategory::Map)
        LearnFromTalk(call, id, reply);
    // The tutorial's own stories do not count as read episodes: the player has not chosen them, and they would complete
    // the tutorial's mission to read an episode.
    if (category != EpisodeCategory::Tutorial)
        call.Report(Progress::EpisodeRead{category, id});
    return reply;
}

const Service service([](Routes& routes) { routes.On(IEpisodeService::ReadEpisodeAsync, ReadEpisode); });

} // namespace
} // namespace Server
