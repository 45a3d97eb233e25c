#include "live/result/AfterLiveStory.h"

#include "app/links/GoHome.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/story/AdvPlayer.h"
#include "framework/adv/commands/ADVCommandCreateLive2DCharacter.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/live/LiveCutinMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"

using Orvel::ADV::ADVCommandCreateLive2DCharacterQZV;
using Shared::Objects::EpisodeStatus;

namespace {

std::vector<const CardMaster*> MainCardsOf(const LiveStartInfo& start)
{
    std::vector<const CardMaster*> cards;
    const auto* deck = Player::Data->UserDecks.Find(start.DeckId);
    for (const int id : deck ? deck->MainCardIds() : std::vector<int>()) {
        if (const CardMaster* card = CardMaster::GetOrDefault(id))
            cards.push_back(card);
    }
    return cards;
}

// Returns the available stories whose characters are all on these cards.
std::vector<const EpisodeMaster*> StoriesOf(const std::vector<const CardMaster*>& cards)
{
    std::vector<const EpisodeMaster*> stories;
    for (const LiveResultEpisodeMaster* row : LiveResultEpisodeMaster::GetList()) {
        const bool haveAllPlayed = std::ranges::all_of(row->Characters(), [&](const CharacterMaster* character) {
            return std::ranges::count(cards, character->Id, &CardMaster::CharacterPrimaryKey) > 0;
        });
        if (!haveAllPlayed)
            continue;
        const EpisodeMaster* episode = EpisodeMaster::Get({EpisodeCategory::LiveResult, row->Id});
        if (episode->IsValidTerm())
            stories.push_back(episode);
    }
    return stories;
}

} // namespace

Task<bool> AfterLiveStory::PlayAsync(std::shared_ptr<LiveStartInfo> start)
{
    if (!IsSwitchedOn || start->IsRehearsal)
        co_return false;
    const std::vector<const CardMaster*> cards = MainCardsOf(*start);
    const auto stories = StoriesOf(cards);
    if (stories.empty())
        co_return false;

    // Disconnects from the room before the story begins. Otherwise the other members would have to wait until the
    // player has read it.
    if (const auto room = SceneManager::GetModule<MultiConnectionHolderModule>())
        room->Disconnect();

    // In the story, the characters wear the costumes of the cards with which they were on stage.
    const OnExit changeBack([] { ADVCommandCreateLive2DCharacterQZV::ClothCards.clear(); });
    ADVCommandCreateLive2DCharacterQZV::ClothCards = cards;
    const EpisodeMaster* story = Orvel::Extensions::RandomOrDefault(stories);
    const auto played = co_await Outcome(AdvPlayer::PlayImmediatelyAsync(
        Player::GetOrCreateEpisode(EpisodeCategory::LiveResult, story->Id, EpisodeStatus::Unlocked), GoHomeAsync));
    co_return static_cast<bool>(played);
}
