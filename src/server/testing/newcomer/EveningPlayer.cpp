#include "server/testing/newcomer/EveningPlayer.h"

#include "master/events/EventMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "server/missions/GroupProgress.h"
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

EveningPlayer::EveningPlayer(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass)
    : _day(server, std::move(device), std::move(pass))
{
}

// The server notices most phases of the tutorial by itself, from the calls that belong to them. `reach` reports the
// others.
void EveningPlayer::FinishTutorial()
{
    using enum TutorialPhase;
    const auto reach = [this](TutorialPhase phase) {
        _day.Device.Call(IUserService::ProcessTutorialPhaseAsync, phase);
    };
    _day.Device.Call(IUserService::EditNicknameAsync, "小電");
    _lives.Play({.ChartIds = {1100011}, .DeckId = DeckBuilder::StrongDeckId});
    reach(FinishAssistOption);
    _decks.Train();
    _day.Note("stories",
              [&] { _day.Device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Unit, 110001, false, 0); });
    _cards.Draw();
    reach(FinishBeginning);

    reach(StartClub);
    _club.Furnish();
    reach(FinishSetlist);
    reach(FinishMusicShop);
    _day.Device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::ChangeLiveSettings});
}

Evening EveningPlayer::PlayForAnHour()
{
    constexpr double Hour = 60;
    _day.Begin(Hour);
    Arrive();
    FetchMissionRewards();
    _cards.Draw();
    _decks.Train();
    _decks.Build();
    _club.Furnish();
    _stories.Read();
    VisitEvent();
    _challenges.WalkTours();
    _challenges.ClimbTowers();
    _lives.PlayOn();

    FetchMissionRewards();
    _shops.Exchange();
    _shops.BuySongs();
    _cards.Draw();
    _decks.Train();
    _decks.Build();
    FetchMissionRewards();
    TakeStock();
    return std::exchange(_day.Diary, {});
}

void EveningPlayer::TakeStock()
{
    _day.Look([&](Call& call) {
        _day.Diary.Level = Player::Data->Profile->Level.Value;
        _day.Diary.DeckPower = Player::GetMainDeckParameterDetail().Total;
        _day.Diary.CardCount = static_cast<int>(Player::Data->Inventory.Cards.size());
        _day.Diary.SongCount = static_cast<int>(std::ranges::count_if(MusicMaster::GetList(), LivePlayer::IsPlayable));
        _day.Diary.Diamonds = Player::GetDiamondNum();
        _day.Diary.Coins = Player::GetCoinNum();
        _day.Diary.IdleStamina = Player::Data->Voltage.GetCurrentValue();
        if (const EventMaster* event = EventMaster::GetWithinAggregation()) {
            _day.Diary.EventName = event->Name;
            _day.Diary.EventPoints = EventBook(call, event).Points();
        }
    });
}

void EveningPlayer::Arrive()
{
    _day.Device.Call(ILoginService::LoginAsync, {}, _day.Token, "");
    _day.Note("login", [&] { _day.Device.Call(IHomeService::GetHomeDataAsync, {}); });
    _day.Note("presents", [&] {
        std::vector<std::int64_t> waiting;
        for (const auto& [id, present] : _day.Device.Call(IPresentService::GetAllPresentsAsync).Presents)
            if (!present.ReceivedAt)
                waiting.push_back(id);
        if (!waiting.empty())
            _day.Device.Call(IPresentService::ClaimAsync, waiting);
    });
    _day.Take(1);
}

void EveningPlayer::FetchMissionRewards()
{
    _day.Note("missions", [&] {
        for (const MissionCategory category : EnumValues<MissionCategory>()) {
            const auto reply = _day.Device.Call(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, category);
            for (const auto& [groupId, group] : reply.Groups)
                for (const auto& [panelId, panel] : group.Panels)
                    _day.Diary.MissionCount += static_cast<int>(panel.RewardedIds.size());
        }
    });
    _day.Note("achievements", [&] {
        _day.Diary.MissionCount += static_cast<int>(
            _day.Device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).RewardedIds.size());
    });
}

void EveningPlayer::VisitEvent()
{
    const EventMaster* event = nullptr;
    int coins = 0;
    _day.Look([&](Call&) {
        event = EventMaster::GetCurrent();
        coins = event ? Player::GetStockNum(event->StockId) : 0;
    });
    if (!event)
        return;
    _day.Note("event", [&] {
        _day.Device.Call(IEventService::GetInfoAsync, event->Id);
        if (event->Type == EventType::Slot)
            for (; coins >= event->StockAmountPerUse; coins -= event->StockAmountPerUse)
                _day.Device.Call(IEventSlotService::PlaySlotAsync, event->Id, 1);
    });
}

std::map<int, int> EveningPlayer::OpenFirstMissions()
{
    std::map<int, int> open;
    _day.Look([&](Call& call) {
        for (const GroupProgress& group : GroupProgress::OfOpenGroups(call))
            if (group.Master()->ResetType == DateSelectCategory::None
                && group.Master()->Category == MissionCategory::Tutorial)
                for (const MissionDetailMaster* mission : group.PendingMissions())
                    open[mission->Id] = group.ValueOf(mission);
    });
    return open;
}

} // namespace Server
