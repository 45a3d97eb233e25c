#include "server/testing/newcomer/StoryReader.h"

#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/EventMaster.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "shared/Player.h"
#include "shared/api/IEpisodeService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Whether the story screens would let the player read this episode.
bool IsOffered(const EpisodeMaster* episode, const EventMaster* current, int eventPoints)
{
    switch (episode->Category) {
    case EpisodeCategory::Unit:
    case EpisodeCategory::Character:
    case EpisodeCategory::Map:
        return episode->IsAvailable();
    case EpisodeCategory::Card: {
        const auto card = Player::FindCard(episode->Id);
        return card && card->GetEpisodeStatus() == EpisodeStatus::Unlocked;
    }
    case EpisodeCategory::Event: {
        const EventMaster* event = EventEpisodeMaster::Get(episode->Id)->Event();
        if (event == current)
            return episode->IsAvailable(eventPoints);
        return std::ranges::count(EventMaster::GetStoryUnlocks(), event) > 0;
    }
    default:
        return false;
    }
}

} // namespace

void StoryReader::Read()
{
    constexpr double MinutesOfAStory = 2;
    constexpr double MinutesOfATalk = 0.5;
    constexpr std::size_t StoriesAnEvening = 5;
    constexpr std::size_t TalksAnEvening = 4;
    std::map<EpisodeCategory, std::vector<const EpisodeMaster*>> open;
    _day.Look([&](Call& call) {
        const EventMaster* event = EventMaster::GetCurrent();
        const int points = event ? EventBook(call, event).Points() : 0;
        for (const EpisodeMaster* episode : EpisodeMaster::GetList())
            if (!Player::IsEpisodeRead(episode->Category, episode->Id) && episode->IsValidTerm()
                && IsOffered(episode, event, points))
                open[episode->Category].push_back(episode);
    });

    std::vector<const EpisodeMaster*> chosen;
    using enum EpisodeCategory;
    for (const EpisodeCategory category : {Unit, Event, Card, Character})
        for (const EpisodeMaster* episode : open[category])
            if (chosen.size() < StoriesAnEvening)
                chosen.push_back(episode);
    open[Map].resize(std::min(open[Map].size(), TalksAnEvening));
    std::ranges::copy(open[Map], std::back_inserter(chosen));
    _day.Note("stories", [&] {
        for (const EpisodeMaster* episode : chosen) {
            _day.Device.Call(IEpisodeService::ReadEpisodeAsync, episode->Category, episode->Id, false, 0);
            ++_day.Diary.EpisodeCount;
            _day.Take(episode->Category == Map ? MinutesOfATalk : MinutesOfAStory);
        }
    });
}

} // namespace Server
