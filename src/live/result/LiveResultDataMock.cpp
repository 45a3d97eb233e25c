#include "live/result/LiveResultData.h"

#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

constexpr int MockUserExp = 1000;
constexpr int MockUnitExp = 100;
constexpr int MockCardGain = 200;

Level Raised(Level level, int exp, const LevelToExp& levelToExp)
{
    level.Exp += exp;
    while (levelToExp(level.Value + 1).value_or(INT_MAX) <= level.Exp)
        ++level.Value;
    return level;
}

void AddMockCard(LiveResult& result, Card card)
{
    card.Level = Raised(card.Level, MockCardGain, card.LevelToExp());
    card.Affection += MockCardGain;
    result.Cards.push_back(std::make_shared<Card>(card));

    const int unitId = card.Master()->Character()->Unit()->Id;
    if (const Level* held = Player::Data->UnitLevels.Find(unitId)) {
        Level& level = result.ModifiedUnits.try_emplace(unitId, *held).first->second;
        level = Raised(level, MockUnitExp, UnitExpMaster::LevelToExp);
    }
}

EventResponse MockEventResponse()
{
    const auto data = std::make_shared<EventSlotData>();
    data->ResultGetMedalBaseAmount = 10;
    const EventMaster* event = EventMaster::First([](const auto* row) { return row->Type == EventType::Slot; });
    data->Ranks[{event->GetAggregation(EventAggregationType::MainAddPoint)->Id, EventRank::MainNumber}] = {.Point =
                                                                                                               1000};
    return {.EventId = event->Id,
            .EventData = data,
            .ParameterBonusPoint = 1000,
            .PointDetails = {{"基本Point", 12000}, {"Special Point", 60, 1}}};
}

} // namespace

std::shared_ptr<LiveResultData> LiveResultData::CreateMock()
{
    const auto drop = [](int stockId, LiveDropRewardPlayType type) {
        return LiveReward{{RewardCategory::Stock, stockId, 10}, type};
    };
    Shared::Services::LiveResult result{
        .Rewards = {drop(StockMaster::First()->Id, LiveDropRewardPlayType::Solo),
                    drop(StockMaster::CoinId, LiveDropRewardPlayType::Multi),
                    drop(StockMaster::CoinId, LiveDropRewardPlayType::Event)},
        .BoostMultiplier = 2,
        .ModifiedUserLevel = Raised(Player::Data->Profile->Level, MockUserExp, UserExpMaster::LevelToExp),
        .ClearInfo = std::make_shared<ClearInfo>(ClearInfo{.Score = 2'000'000, .MaxCombo = 300, .ClearCount = 1}),
        .EventData = {MockEventResponse()},
        .UserExp = MockUserExp,
        .CardAffectionExp = MockCardGain,
        .UnitExp = MockUnitExp,
    };
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        if (result.Cards.size() < Deck::MainCardInDeckCount)
            AddMockCard(result, *card);
    }

    const auto start = ::LiveStartInfo::CreateMock(true);
    return std::make_shared<LiveResultData>(LiveResultData{
        .LiveStartInfo = start, .LiveModel = ::LiveModel::CreateMock(*start), .LiveResult = std::move(result)});
}
