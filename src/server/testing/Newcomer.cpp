#include "server/testing/Newcomer.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "server/GameServer.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
#include "server/players/Accounts.h"
#include "server/players/GachaBook.h"
#include "server/players/MadeUpPast.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/ICharacterService.h"
#include "shared/api/IClubService.h"
#include "shared/api/IEpisodeService.h"
#include "shared/api/IEventService.h"
#include "shared/api/IEventSlotService.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/ILoginService.h"
#include "shared/api/IMissionService.h"
#include "shared/api/IMusicService.h"
#include "shared/api/IPresentService.h"
#include "shared/api/IQuestService.h"
#include "shared/api/ITowerService.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/DeckParameterDetail.h"
#include "shared/logic/ExchangeItemModel.h"
#include "shared/logic/MusicSale.h"
#include "shared/logic/UpgradeItems.h"

#include <numeric>

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Consts::LiveConsts;
using Shared::Logic::LiveCalculator;

namespace {

constexpr int MinutesAnEvening = 60;
constexpr double MinutesOfALive = 3; // with its menus and its result
constexpr double MinutesOfAMedley = 4;
constexpr double MinutesOfAStory = 2;
constexpr double MinutesOfATalk = 0.5;
constexpr int DeckId = 1;

// The highest chart level that the player can get through. It grows with every live.
float ReachAfter(int lives)
{
    return std::min(25.f, 9.f + 0.09f * static_cast<float>(lives));
}

int SumOf(const Card& card)
{
    const CardParameters parameters = card.GetParameters();
    return std::accumulate(parameters.begin(), parameters.end(), 0);
}

// The strongest first, and nobody twice.
std::vector<std::shared_ptr<Card>> CardsByStrength(const IParameterBonusMaster* bonus)
{
    std::vector<std::pair<int, std::shared_ptr<Card>>> ranked;
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        CardParameters percents{};
        if (bonus)
            bonus->GetParameterBonusPercents(card->Master(), percents);
        ranked.emplace_back(SumOf(*card) * (100 + percents[0]) / 100, card);
    }
    std::ranges::sort(ranked, std::greater(),
                      [](const auto& entry) { return std::pair(entry.first, entry.second->Id); });
    std::vector<std::shared_ptr<Card>> cards;
    std::set<int> characters;
    for (const auto& [strength, card] : ranked)
        if (characters.insert(card->Master()->CharacterPrimaryKey).second)
            cards.push_back(card);
    return cards;
}

// As many of the player's items of that kind as bring the experience, the plain ones before those for somebody else.
OrderedMap<int, int> ItemsWorth(StockCategory category, const CardMaster* card, int buff, int needed)
{
    OrderedMap<int, int> items;
    for (const StockMaster* stock : StockMaster::GetList()) {
        const int worth = stock->Category == category ? Shared::Logic::UpgradeItems::ExpOf(stock, card, buff) : 0;
        const bool isForOthers = worth == stock->Exp && (stock->Rarity > 0 || stock->BuffCharacterId > 0);
        if (worth <= 0 || isForOthers || needed <= 0)
            continue;
        const int count = std::min(Player::GetStockNum(stock->Id), (needed + worth - 1) / worth);
        if (count > 0)
            items[stock->Id] = count;
        needed -= count * worth;
    }
    return items;
}

// Those that the player lacks.
std::vector<const MusicMaster*> SongsOnSale()
{
    return MusicMaster::Where([](const MusicMaster* song) {
        return Shared::Logic::IsOnSale(song) && song->IsValidTerm() && !Player::IsOwnedMusic(song);
    });
}

// The charts that the missions of the present grade name.
std::set<int> ChartsOfGrades(Call& call)
{
    constexpr int DifficultyPlace = 10'000;
    std::set<int> charts;
    for (const GroupProgress& group : GroupProgress::OfOpenGroups(call)) {
        if (group.Master()->Category != MissionCategory::Chart)
            continue;
        for (const MissionDetailMaster* mission : group.PendingMissions()) {
            const auto difficulty = static_cast<ChartDifficulty>(mission->ConditionId / DifficultyPlace % 10);
            charts.insert(ChartMaster::Get(mission->ConditionValues.at(1), difficulty)->Id);
        }
    }
    return charts;
}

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
    PlayLive({.ChartIds = {1100011}, .DeckId = DeckId});
    TrainCards();
    Note("stories", [&] { _device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Unit, 110001, false, 0); });
    DrawCards();
    _device.Call(IUserService::ProcessTutorialPhaseAsync, TutorialPhase::None);
    // The options come before the first live, and the game reports a change.
    _device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::ChangeLiveSettings});
}

Newcomer::Evening Newcomer::PlayForAnHour()
{
    _songsTonight.clear();
    _wantsMedley = true;
    Arrive();
    FetchMissionRewards();
    DrawCards();
    TrainCards();
    BuildDeck();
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
    BuildDeck();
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
    _minutesLeft = MinutesAnEvening;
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

bool Newcomer::Draw(int drawId, int count)
{
    bool isDrawn = false;
    Note("draws", [&] {
        try {
            _evening.DrawnCards +=
                static_cast<int>(_device.Call(IGachaService::DrawGachaAsync, drawId, count).DrawCards.size());
            isDrawn = true;
        } catch (const Refusal&) {
        }
    });
    return isDrawn;
}

// What is free and what there are tickets for, then the cheapest card that diamonds buy, ten at a time.
void Newcomer::DrawCards()
{
    HoldAudition();
    while (true) {
        std::optional<std::pair<int, int>> next; // the draw, and how many of its items
        Look([&](Call& call) {
            double cheapest = 0;
            for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
                const GachaMaster* gacha = draw->Gacha();
                GachaBook& book = GachaBook::Of(call);
                if (gacha->Type == GachaType::Audition || !book.IsRunning(gacha, call.Now())
                    || (draw->DrawLimit > 0 && book.IsUsedUp(draw, call.Now()))
                    || draw->StockPrimaryKey == StockMaster::PaidDiamondId
                    || (gacha->IsTutorial() && Player::Data->TutorialPhase == TutorialPhase::None))
                    continue;
                const bool isEarlierStepOpen =
                    gacha->Type == GachaType::StepUp && std::ranges::any_of(gacha->GetDraws(), [&](const auto* step) {
                        return step->Id < draw->Id && !book.IsUsedUp(step, call.Now());
                    });
                const int held = Player::GetStockNum(draw->StockPrimaryKey);
                const int cards = std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0);
                const bool isTicket = draw->StockPrimaryKey != StockMaster::FreeDiamondId;
                const double price = isTicket ? 0 : static_cast<double>(draw->StockAmount) / cards;
                if (isEarlierStepOpen || held < draw->StockAmount || (price > 0 && cards < 10)
                    || (next && price >= cheapest))
                    continue;
                cheapest = price;
                next = {draw->Id, isTicket ? std::min(held, draw->Stock()->ConsumeAmount) : 1};
            }
        });
        if (!next || !Draw(next->first, next->second))
            return;
    }
}

void Newcomer::HoldAudition()
{
    constexpr int AuditionDraw = 301;
    bool hasForm = false;
    Look([&](Call&) { hasForm = Player::GetStockNum(GachaDrawMaster::Get(AuditionDraw)->StockPrimaryKey) > 0; });
    if (!hasForm)
        return;
    for (int time = 0; time < GachaDrawMaster::Get(AuditionDraw)->DrawLimit; ++time)
        _device.Call(IGachaService::DrawGachaAsync, AuditionDraw, 1);
    _evening.DrawnCards +=
        static_cast<int>(_device.Call(IGachaService::SelectAuditionAsync, AuditionDraw, 0).DrawCards.size());
}

void Newcomer::BuildDeck()
{
    Deck deck;
    Look([&](Call&) {
        deck = Player::Data->UserDecks.at(DeckId);
        deck.CardIds.clear();
        for (const auto& card : CardsByStrength(EventSpecificBonusMaster::GetCurrentBonusMaster()))
            if (std::ssize(deck.CardIds) < Player::GetMaxDeckCardNum())
                deck.CardIds.push_back(card->Id);
    });
    _device.Call(ICardService::ModifyDeckContentAsync, deck);
}

// The four on stage: levels, skills, limit breaks and stacks, as far as the items go; then snacks for the first.
void Newcomer::TrainCards()
{
    std::vector<int> cardIds;
    Look([&](Call&) {
        for (const auto& card : CardsByStrength(nullptr))
            if (cardIds.size() < Deck::MainCardInDeckCount)
                cardIds.push_back(card->Id);
    });
    const auto train = [&](int cardId, const auto& method,
                           const std::function<std::optional<OrderedMap<int, int>>(const Card&)>& choose) {
        std::optional<OrderedMap<int, int>> items;
        Look([&](Call&) { items = choose(*Player::FindCard(cardId)); });
        return items && _device.StatusOf(method, cardId, *items) == TestDevice::Accepted;
    };
    using Items = std::optional<OrderedMap<int, int>>;
    const auto someOf = [](OrderedMap<int, int> items) { return items.empty() ? Items() : Items(std::move(items)); };
    Note("training", [&] {
        for (const int cardId : cardIds) {
            const auto raise = [&] {
                train(cardId, ICardService::UpgradeCardAsync, [&](const Card& card) {
                    if (!card.CanLevelUp())
                        return Items();
                    return someOf(ItemsWorth(StockCategory::Exp, card.Master(), StockMaster::BuffExpMultiplier,
                                             card.LevelToExp()(card.MaxLevel()).value() - card.Level.Exp));
                });
            };
            raise();
            if (train(cardId, ICardService::LimitBreakAsync, [&](const Card& card) {
                    if (!card.CanLimitBreak())
                        return Items();
                    for (const auto* row : card.Master()->GetLimitBreakItemMasters(card.LimitBreakCount + 1))
                        if (row->Stock()->Category == StockCategory::LimitBreak)
                            return Items({{row->StockPrimaryKey, row->Amount}});
                    return Items();
                }))
                raise();
            train(cardId, ICardService::UpgradeSkillAsync, [&](const Card& card) {
                if (!card.CanSkillLevelUp())
                    return Items();
                return someOf(ItemsWorth(StockCategory::SkillExp, card.Master(), StockMaster::BuffSkillExpMultiplier,
                                         card.Master()->MaxSkillExpMaster()->TotalExp - card.SkillLevel.Exp));
            });
            while (train(cardId, ICardService::StackAsync, [&](const Card& card) {
                return card.HasDuplicateCard() ? Items(OrderedMap<int, int>()) : Items();
            })) {
            }
        }
        OrderedMap<int, int> snacks;
        Look([&](Call&) {
            for (const StockMaster* stock : StockMaster::GetList())
                if (stock->Category == StockCategory::ParameterLevelUp && Player::GetStockNum(stock->Id) > 0)
                    snacks[stock->Id] = Player::GetStockNum(stock->Id);
        });
        if (!snacks.empty())
            _device.StatusOf(ICharacterService::UpgradeParameterAsync,
                             CardMaster::Get(cardIds.at(0))->CharacterPrimaryKey, static_cast<int>(_livesPlayed % 3),
                             snacks);
    });
    Take(1);
}

void Newcomer::FurnishClub()
{
    constexpr int CoinsKept = 5000;
    while (true) {
        int next = 0;
        Look([&](Call&) {
            for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
                const auto owned = Player::FindClubItem(item->Id);
                const ClubItemDetailMaster* detail = item->GetDetail(owned ? owned->Level + 1 : 1);
                if (next == 0 && detail && detail->IsAvailable()
                    && Player::GetCoinNum() >= detail->RequiredAmount1 + CoinsKept
                    && std::ranges::all_of(detail->GetRequiredStocks(), [](const RequiredStock& price) {
                           return Player::GetStockNum(price.StockId) >= price.Amount;
                       }))
                    next = item->Id;
            }
        });
        if (next == 0)
            break;
        _device.Call(IClubService::BuyItemAsync, next);
    }
    Take(1);
}

// First the medals for songs, for which the player saves; of the rest one each, and for coins only while there are
// many.
void Newcomer::GoShopping()
{
    constexpr int CoinsKept = 10'000;
    const auto counts = _device.Call(IExchangeService::GetLimitExchangeCountAsync);
    std::vector<int> wanted;
    Look([&](Call&) {
        std::set<int> medals;
        for (const MusicMaster* song : SongsOnSale()) {
            const int medal = MusicCategoryExtensions::GetPurchaseStockId(song->Category);
            medals.insert(medal);
            if (const auto next = StockMaster::NextConsumeStockIds.find(medal);
                next != StockMaster::NextConsumeStockIds.end())
                medals.insert(next->second);
        }

        std::map<int, int> purse{{StockMaster::CoinId, Player::GetCoinNum() - CoinsKept}};
        const auto buy = [&](const ExchangeItemModel& offer, bool isSavedFor) {
            if (offer.IsSoldOut() || offer.GetConditionCard())
                return;
            const auto prices = offer.Master->GetRequiredStocks();
            const bool isAffordable = std::ranges::all_of(prices, [&](const RequiredStock& price) {
                return purse.try_emplace(price.StockId, Player::GetStockNum(price.StockId)).first->second
                       >= price.Amount;
            });
            if (isAffordable)
                wanted.push_back(offer.Master->Id);
            for (const auto& [stockId, amount] : prices)
                purse[stockId] -= isAffordable || isSavedFor ? amount : 0;
        };
        for (const bool isForMedals : {true, false})
            for (const ExchangeMaster* shop : ExchangeMaster::GetList())
                for (const ExchangeItemModel& offer : ExchangeItemModel::OffersOf(shop, counts))
                    if (isForMedals
                        == (offer.Master->RewardCategory == RewardCategory::Stock
                            && medals.contains(offer.Master->RewardId)))
                        buy(offer, isForMedals);
    });
    Note("exchange", [&] {
        for (const int itemId : wanted)
            _device.Call(IExchangeService::ExchangeAsync, itemId, 1);
    });
    Take(1);
}

void Newcomer::BuySongs()
{
    Note("songs", [&] {
        std::vector<int> songs;
        Look([&](Call&) {
            for (const MusicMaster* song : SongsOnSale())
                songs.push_back(song->Id);
        });
        for (const int id : songs)
            _device.StatusOf(IMusicService::PurchaseMusicAsync, id);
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

ScoreData Newcomer::Perform(const std::vector<int>& chartIds, int deckPower)
{
    LiveCalculator::Charts charts;
    float level = 0;
    for (const int id : chartIds) {
        charts.push_back(ChartMaster::Get(id));
        level = std::max(level, charts.back()->Level);
    }
    constexpr float LevelsToMastery = 14;
    const float strain = std::clamp(1 - (ReachAfter(_livesPlayed) - level) / LevelsToMastery, 0.f, 1.3f);
    return MakeUpScore(charts, deckPower, strain, _random);
}

// They cost no power, so they come first. A goal that was missed is tried once more, and when all are reached, the last
// block is played once an evening for the week's mission.
void Newcomer::WalkQuests()
{
    for (const QuestMapStatus& status : _device.Call(IQuestService::GetStatusAsync)) {
        int order = status.ClearedOrder;
        for (int play = 0, tries = 0; play < status.PlayableCount && tries < status.PlayableCount + 1 && HasTime();
             ++tries) {
            const QuestBlockMaster* block = QuestBlockMaster::LastOrDefault([&](const QuestBlockMaster* row) {
                return row->MapPrimaryKey == status.Id && row->Order <= order + 1;
            });
            if (block->Order <= order && play > 0)
                break;
            bool isOpen = false;
            Look([&](Call& call) { isOpen = block->Order <= block->Map()->GetPlayableOrder(call.Now()); });
            if (!isOpen || block->Chart()->Level > ReachAfter(_livesPlayed))
                break;
            Note("quests", [&] {
                const std::int64_t playId = _device.Call(IQuestService::StartAsync2, block->Id, false);
                Take(MinutesOfALive);
                const ScoreData score = Perform({block->ChartPrimaryKey}, block->DeckPower);
                _device.Call(IQuestService::FinishAsync, {playId, score});
                ++_livesPlayed;
                if (block->IsSuccess(score)) {
                    order = std::max(order, block->Order);
                    ++play;
                    ++_evening.QuestBlockCount;
                }
            });
        }
    }
}

void Newcomer::ClimbTowers()
{
    for (const auto& [towerId, cleared] : _device.Call(ITowerService::GetStatusAsync)) {
        const TowerStageMaster* floor = TowerStageMaster::GetOrDefault({towerId, cleared + 1});
        if (!floor || !HasTime())
            continue;
        TowerStartRequest request{.TowerId = towerId, .Order = floor->Order};
        int power = 0;
        Look([&](Call&) {
            std::vector<Shared::Logic::DeckParameterDetail::CardEntry> entries;
            for (const auto& card : CardsByStrength(TowerMaster::Get(towerId))) {
                if (request.CardIds.size() < 16 && TowerMaster::Get(towerId)->IsAvailable(card->Master())) {
                    request.CardIds.push_back(card->Id);
                    entries.push_back({card->Master(), card->GetParameters()});
                }
            }
            power = Shared::Logic::DeckParameterDetail(entries, {}, nullptr, TowerMaster::Get(towerId)).Total;
            float best = 0;
            for (const MusicMaster* song : floor->Musics())
                for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>())
                    if (const ChartMaster* chart = ChartMaster::Get(song->Id, difficulty);
                        chart && Player::IsOwnedMusic(song) && Shared::Logic::IsChartUnlocked(chart)
                        && chart->Level > best && chart->Level < ReachAfter(_livesPlayed)) {
                        best = chart->Level;
                        request.ChartId = chart->Id;
                    }
        });
        // Only what is within reach is worth an attempt.
        if (request.ChartId == 0 || power * 3 < floor->TargetScore)
            continue;
        Note("towers", [&] {
            const std::int64_t playId = _device.Call(ITowerService::StartAsync, request);
            Take(MinutesOfALive);
            const ScoreData score = Perform({request.ChartId}, power);
            _device.Call(ITowerService::FinishAsync2, {playId, score});
            ++_livesPlayed;
            _evening.TowerFloorCount += score.Score >= floor->TargetScore;
        });
    }
}

// One medley; then the week's song, what the grades ask for, what was never cleared, the hardest that one gets through
// first; then what was played longest ago.
std::vector<int> Newcomer::ChooseCharts()
{
    std::vector<int> chosen;
    if (std::exchange(_wantsMedley, false)) {
        Look([&](Call&) {
            for (const MusicMaster* song : MusicMaster::GetList())
                if (!song->IsLesson() && song->IsValidTerm() && Player::IsOwnedMusic(song)
                    && chosen.size() < LiveConsts::MedleyMusicCount)
                    chosen.push_back(ChartMaster::Get(song->Id, ChartDifficulty::Easy)->Id);
        });
        return chosen;
    }
    Look([&](Call& call) {
        const float reach = ReachAfter(_livesPlayed);
        const int weekly = ChallengeMusicId(call.Now());
        const std::set<int> examined = ChartsOfGrades(call);
        std::tuple<int, int, float> best{-1, 0, 0};
        for (const ChartMaster* chart : ChartMaster::GetList()) {
            const MusicMaster* song = chart->Music();
            if (song->IsLesson() || !chart->IsValid() || !song->IsValidTerm() || !Player::IsOwnedMusic(song)
                || !Shared::Logic::IsChartUnlocked(chart) || chart->Level > reach)
                continue;
            const auto results = Player::FindClearInfo(chart->Id);
            const int wish = song->Id == weekly && !_songsTonight.contains(song->Id) ? 3
                             : examined.contains(chart->Id)                          ? 2
                             : !results                                              ? 1
                                                                                     : 0;
            const std::tuple<int, int, float> rank{wish, -_lastPlayed[song->Id], chart->Level};
            if (rank > best) {
                best = rank;
                chosen = {chart->Id};
            }
        }
    });
    return chosen;
}

void Newcomer::PlayLive(LiveStartRequest request)
{
    int power = 0;
    Look([&](Call&) {
        const auto* target = EventAggregationBaseMaster::GetOrDefault(request.EventAggregationId);
        const IParameterBonusMaster* bonus = RaidBossMaster::GetOrDefault(request.EventAggregationId);
        if (!bonus)
            bonus = EventMedleySetlistMaster::GetOrDefault(request.EventAggregationId);
        power =
            Player::Data->MainDeck().GetParameterDetail(*Player::Data, target ? target->Event() : nullptr, bonus).Total;
    });
    Note(request.EventAggregationId ? "event" : "lives", [&] {
        const std::int64_t playId = _device.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx;
        Take(request.ChartIds.size() > 1 ? MinutesOfAMedley : MinutesOfALive);
        const ScoreData score = Perform(request.ChartIds, power);
        _device.Call(ILiveService::FinishAsync, {playId, score});
        LiveCalculator::Charts charts;
        for (const int id : request.ChartIds)
            charts.push_back(ChartMaster::Get(id));
        _evening.BestRank = std::max(_evening.BestRank, LiveCalculator::GetScoreRank(score.Score, charts));
    });
    ++_livesPlayed;
    const int song = ChartMaster::Get(request.ChartIds.front())->MusicPrimaryKey;
    _lastPlayed[song] = _livesPlayed;
    if (request.ChartIds.size() == 1)
        _songsTonight.insert(song);
}

// First the set lists of a medley event, which cost its tickets, then one live after the other: as much power for each
// as lets it last to the end of the evening.
void Newcomer::PlayLives()
{
    const auto stamina = [&] {
        int amount = 0;
        Look([&](Call&) { amount = Player::Data->Voltage.GetCurrentValue(); });
        return amount;
    };
    while (HasTime()) {
        LiveStartRequest request{.DeckId = DeckId};
        Look([&](Call& call) {
            const EventMaster* event = EventMaster::GetWithinAggregation();
            if (!event)
                return;
            for (const auto* setlist : EventMedleySetlistMaster::GetList()) {
                if (setlist->Aggregation()->Event() != event || !setlist->IsValidTerm()
                    || EventBook(call, event).Points() < setlist->RequiredPoint
                    || Player::GetStockNum(event->StockId) < event->StockAmountPerUse)
                    continue;
                request.EventAggregationId = setlist->AggregationPrimaryKey;
                request.BoostUseCount = event->StockAmountPerUse
                                        * std::min(5, Player::GetStockNum(event->StockId) / event->StockAmountPerUse);
                request.ChartIds.clear();
                for (const int songId : setlist->MusicIds)
                    request.ChartIds.push_back(ChartMaster::Get(songId, ChartDifficulty::Easy)->Id);
            }
            for (const auto* boss : RaidBossMaster::GetList())
                if (boss->EventId == event->Id && boss->IsValidTerm())
                    request.EventAggregationId = boss->AggregationPrimaryKey;
        });
        if (request.ChartIds.empty())
            request.ChartIds = ChooseCharts();
        if (request.BoostUseCount == 0) {
            int left = stamina();
            if (left == 0
                && _device.StatusOf(IUserService::RecoveryVoltageAsync,
                                    OrderedMap<int, int>{{StockMaster::FreeDiamondId, 0}})
                       == TestDevice::Accepted)
                left = stamina();
            if (left == 0) {
                OrderedMap<int, int> battery;
                Look([&](Call&) {
                    for (const StockMaster* stock : StockMaster::GetList())
                        if (battery.empty() && stock->Category == StockCategory::VoltageRecovery
                            && Player::GetStockNum(stock->Id) > 0)
                            battery[stock->Id] = 1;
                });
                if (!battery.empty()) {
                    _device.Call(IUserService::RecoveryVoltageAsync, battery);
                    left = stamina();
                }
            }
            if (left == 0) {
                _evening.MinutesWithoutStamina = static_cast<int>(_minutesLeft);
                return;
            }
            const int lives = std::max(1, static_cast<int>(_minutesLeft / MinutesOfALive));
            request.VoltageUseCount =
                std::clamp((left + lives - 1) / lives, 1, std::min(left, LiveConsts::MaxMultiplierVoltageCount));
        }
        PlayLive(request);
        ++_evening.LiveCount;
    }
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
