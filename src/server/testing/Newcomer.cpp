#include "server/testing/Newcomer.h"

#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/EventMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "server/GameServer.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "server/missions/GroupProgress.h"
#include "server/players/Accounts.h"
#include "shared/Player.h"
#include "shared/api/IEpisodeService.h"
#include "shared/api/IEventService.h"
#include "shared/api/IEventSlotService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ILoginService.h"
#include "shared/api/IMissionService.h"
#include "shared/api/IPresentService.h"
#include "shared/api/IUserService.h"
#include "shared/logic/DeckParameterDetail.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

constexpr double MinutesOfAStory = 2;
constexpr double MinutesOfATalk = 0.5;

// Whether the story screens would let the player read it.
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

Newcomer::Newcomer(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass)
    : _server(server), _device(std::move(device)), _pass(std::move(pass))
{
    _token = _device.Call(ILoginService::CreateUserAndLoginAsync, {}, "").UserToken;
    _userId = Accounts(_server.Store()).FindByToken(_token).value();
}

void Newcomer::Look(const std::function<void(Call&)>& look)
{
    Call call(_server, {_device.Request});
    call.ActAs(_userId);
    look(call);
}

void Newcomer::Take(double minutes)
{
    _minutesLeft -= minutes;
    _pass(TimeSpan::FromMinutes(minutes));
}

void Newcomer::Note(const std::string& source, const std::function<void()>& work)
{
    int before = 0;
    int after = 0;
    Look([&](Call&) { before = Player::GetDiamondNum(); });
    work();
    Look([&](Call&) { after = Player::GetDiamondNum(); });
    if (after != before)
        _evening.DiamondsBySource[source] += after - before;
}

void Newcomer::FinishTutorial()
{
    _device.Call(IUserService::EditNicknameAsync, "小電");
    PlayLive({.ChartIds = {1100011}, .DeckId = StrongDeckId});
    TrainCards();
    Note("stories", [&] { _device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Unit, 110001, false, 0); });
    DrawCards();
    _device.Call(IUserService::ProcessTutorialPhaseAsync, TutorialPhase::None);
    // The options come before the first live, and the game reports a change.
    _device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::ChangeLiveSettings});
}

Newcomer::Evening Newcomer::PlayForAnHour()
{
    constexpr int Hour = 60;
    _minutesLeft += Hour;
    _songsTonight.clear();
    _wantsMedley = true;
    Arrive();
    FetchMissionRewards();
    DrawCards();
    TrainCards();
    BuildDecks();
    FurnishClub();
    ReadStories();
    VisitEvent();
    WalkQuests();
    ClimbTowers();
    PlayLives();
    FetchMissionRewards();
    GoShopping();
    BuySongs();
    DrawCards();
    TrainCards();
    BuildDecks();
    FetchMissionRewards();

    Look([&](Call& call) {
        _evening.Level = Player::Data->Profile->Level.Value;
        _evening.DeckPower = Player::GetMainDeckParameterDetail().Total;
        _evening.CardCount = static_cast<int>(Player::Data->Inventory.Cards.size());
        _evening.SongCount =
            static_cast<int>(MusicMaster::Where([](const MusicMaster* song) {
                                 return !song->IsLesson() && song->IsValidTerm() && Player::IsOwnedMusic(song);
                             }).size());
        _evening.Diamonds = Player::GetDiamondNum();
        _evening.Coins = Player::GetCoinNum();
        _evening.IdleStamina = Player::Data->Voltage.GetCurrentValue();
        if (const EventMaster* event = EventMaster::GetWithinAggregation()) {
            _evening.EventName = event->Name;
            _evening.EventPoints = EventBook(call, event).Points();
        }
    });
    _minutesLeft = 0;
    return std::exchange(_evening, {});
}

void Newcomer::Arrive()
{
    _device.Call(ILoginService::LoginAsync, {}, _token, "");
    Note("login", [&] { _device.Call(IHomeService::GetHomeDataAsync, {}); });
    Note("presents", [&] {
        std::vector<std::int64_t> waiting;
        for (const auto& [id, present] : _device.Call(IPresentService::GetAllPresentsAsync).Presents)
            if (!present.ReceivedAt)
                waiting.push_back(id);
        if (!waiting.empty())
            _device.Call(IPresentService::ClaimAsync, waiting);
    });
    Take(1);
}

void Newcomer::FetchMissionRewards()
{
    Note("missions", [&] {
        for (const MissionCategory category : EnumValues<MissionCategory>()) {
            const auto reply = _device.Call(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, category);
            for (const auto& [groupId, group] : reply.Groups)
                for (const auto& [panelId, panel] : group.Panels)
                    _evening.MissionCount += static_cast<int>(panel.RewardedIds.size());
        }
    });
    Note("achievements", [&] {
        _evening.MissionCount +=
            static_cast<int>(_device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).RewardedIds.size());
    });
}

// A few each evening, those of the bands first, and whom one meets in the town.
void Newcomer::ReadStories()
{
    constexpr std::size_t StoriesAnEvening = 5;
    constexpr std::size_t TalksAnEvening = 4;
    std::map<EpisodeCategory, std::vector<const EpisodeMaster*>> open;
    Look([&](Call& call) {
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
    Note("stories", [&] {
        for (const EpisodeMaster* episode : chosen) {
            _device.Call(IEpisodeService::ReadEpisodeAsync, episode->Category, episode->Id, false, 0);
            ++_evening.EpisodeCount;
            Take(episode->Category == Map ? MinutesOfATalk : MinutesOfAStory);
        }
    });
}

void Newcomer::VisitEvent()
{
    const EventMaster* event = nullptr;
    int coins = 0;
    Look([&](Call&) {
        event = EventMaster::GetCurrent();
        coins = event ? Player::GetStockNum(event->StockId) : 0;
    });
    if (!event)
        return;
    Note("event", [&] {
        _device.Call(IEventService::GetInfoAsync, event->Id);
        if (event->Type == EventType::Slot)
            for (; coins >= event->StockAmountPerUse; coins -= event->StockAmountPerUse)
                _device.Call(IEventSlotService::PlaySlotAsync, event->Id, 1);
    });
}

std::map<int, int> Newcomer::OpenFirstMissions()
{
    std::map<int, int> open;
    Look([&](Call& call) {
        for (const GroupProgress& group : GroupProgress::OfOpenGroups(call))
            if (group.Master()->ResetType == DateSelectCategory::None
                && group.Master()->Category == MissionCategory::Tutorial)
                for (const MissionDetailMaster* mission : group.PendingMissions())
                    open[mission->Id] = group.ValueOf(mission);
    });
    return open;
}

} // namespace Server
