// Tests of the game's own tables, as the build has packed them. The packer has already checked the foreign keys, and
// the rules in the checks.txt files. These tests check rules that need the code of the game.

#include <set>

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/cards/RarityMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/characters/AppearanceMasters.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/PokerMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/events/SlotMasters.h"
#include "master/gacha/GachaMaster.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveCutinMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/live/OptionPresetMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/missions/GoalCondition.h"
#include "master/missions/LoginBonusMaster.h"
#include "master/missions/MileageMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "master/system/CommandMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/system/ConditionMaster.h"
#include "master/system/HelpMaster.h"
#include "master/testing/FillTable.h"
#include "master/town/MapMaster.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"
#include "shared/objects/Card.h"
#include "shared/objects/LiveSE.h"
#include "shared/testing/SampleWorld.h"

using Orvel::AssetManagement::MasterTable;
using testing::Contains;
using testing::IsEmpty;
using testing::Not;

namespace {

class PackedTables : public testing::Test {
protected:
    const Date Today{2025, 1, 15};

    PackedTables()
    {
        SampleWorld::StopClock(Today);
        UsePackedTables();
    }
};

template <class Row> std::vector<const Row*> RowsOf()
{
    return Row::Where([](const Row*) { return true; });
}

template <class Row> void ExpectRows(std::initializer_list<typename Row::KeyType> keys)
{
    for (const auto& key : keys)
        EXPECT_NO_THROW(Row::Get(key));
}

template <class Row, class... Targets> void FollowInEveryRow(Targets (Row::*... navigations)() const)
{
    for (const Row* row : RowsOf<Row>())
        EXPECT_NO_THROW(((row->*navigations)(), ...)) << Row::UntypedTable().Name();
}

bool Exists(RewardCategory category, int id)
{
    switch (category) {
    case RewardCategory::Stock:
        return StockMaster::GetOrDefault(id);
    case RewardCategory::Card:
    case RewardCategory::DuplicateCard:
        return CardMaster::GetOrDefault(id);
    case RewardCategory::ClubItem:
        return ClubItemMaster::GetOrDefault(id);
    case RewardCategory::Music:
        return MusicMaster::GetOrDefault(id);
    case RewardCategory::Stamp:
        return StampMaster::GetOrDefault(id);
    case RewardCategory::Honor:
        return HonorMaster::GetOrDefault(id);
    case RewardCategory::Movie:
        return MusicMaster::GetOrDefault(id) && MusicMaster::Get(id)->HasMovie;
    case RewardCategory::Episode:
        return id == 0; // 0 stands for the episode of the card whose affection brings the reward
    default:
        return false;
    }
}

template <class Row> void ExpectRewardsExist(RewardCategory Row::* category, int Row::* amount)
{
    for (const Row* row : RowsOf<Row>()) {
        EXPECT_TRUE(Exists(row->*category, row->RewardId)) << Row::UntypedTable().Name() << " " << row->Id;
        EXPECT_GT(row->*amount, 0) << Row::UntypedTable().Name() << " " << row->Id;
    }
}

template <class Row> std::size_t CountRunning()
{
    return Row::Where([](const Row* row) { return row->IsValidTerm(); }).size();
}

MATCHER(IsAFinishedText, "")
{
    return !arg.empty() && arg.find_first_of("{}") == std::string::npos;
}

} // namespace

TEST_F(PackedTables, EveryTableLoads)
{
    for (MasterTable* table : MasterTable::All())
        EXPECT_NO_THROW(table->Rows()) << table->Name();
}

TEST_F(PackedTables, EveryReferenceToAnotherRowIsValid)
{
    FollowInEveryRow(&AchievementMaster::Rewards, &AchievementMaster::CommandMaster);
    FollowInEveryRow(&CardDisplayMaster::Card);
    FollowInEveryRow(&CardMaster::Rarity, &CardMaster::Attribute, &CardMaster::Character, &CardMaster::SkillParameter,
                     &CardMaster::PassiveSkill);
    FollowInEveryRow(&CardStackItemMaster::Stock);
    FollowInEveryRow(&CharacterMaster::Unit);
    FollowInEveryRow(&ChartAchieveMaster::RewardStock);
    FollowInEveryRow(&ChartMaster::Music, &ChartMaster::Designer);
    FollowInEveryRow(&ClothMaster::Character);
    FollowInEveryRow(&ClubItemDetailMaster::Conditions);
    FollowInEveryRow(&ClubItemMaster::Spot);
    FollowInEveryRow(&DJSimulatorSetlistMusicMaster::Setlist, &DJSimulatorSetlistMusicMaster::Music);
    FollowInEveryRow(&EpisodeMaster::Conditions, &EpisodeMaster::Rewards);
    FollowInEveryRow(&EventAggregationBaseMaster::Event);
    FollowInEveryRow(&EventEpisodeMaster::Event);
    FollowInEveryRow(&EventMedleySetlistMaster::Aggregation, &EventMedleySetlistMaster::CharacterMatchParameterBonus);
    FollowInEveryRow(&EventPointRewardMaster::Aggregation);
    FollowInEveryRow(&EventRankingRewardMaster::Aggregation);
    FollowInEveryRow(&EventSpecificBonusMaster::Event, &EventSpecificBonusMaster::CharacterMatchParameterBonus,
                     &EventSpecificBonusMaster::AttributeMatchParameterBonus,
                     &EventSpecificBonusMaster::AllMatchParameterBonus);
    FollowInEveryRow(&ExchangeItemMaster::Exchange);
    FollowInEveryRow(&GachaBonusMaster::TableRate);
    FollowInEveryRow(&GachaDrawMaster::Gacha, &GachaDrawMaster::Stock, &GachaDrawMaster::RouletteTargets);
    FollowInEveryRow(&GachaMaster::TableRates, &GachaMaster::PickUpCards, &GachaMaster::SelectBonusCards,
                     &GachaMaster::SelectBonusRewards, &GachaMaster::HomeAnimationCards);
    FollowInEveryRow(&HelpMaster::Category);
    FollowInEveryRow(&HiddenMusicMixDetailMaster::Mix);
    FollowInEveryRow(&LimitBreakItemMaster::Rarity, &LimitBreakItemMaster::Attribute, &LimitBreakItemMaster::Stock);
    FollowInEveryRow(&Live2DUIChatMaster::Character);
    FollowInEveryRow(&LiveCutinMaster::Conditions);
    FollowInEveryRow(&LiveResultEpisodeMaster::Characters);
    FollowInEveryRow(&LiveSEMaster::LiveSEPackMaster);
    FollowInEveryRow(&LoginBonusItemMaster::LoginBonus, &LoginBonusItemMaster::Rewards);
    FollowInEveryRow(&MapEventMaster::Map, &MapEventMaster::Characters);
    FollowInEveryRow(&MapMaster::Conditions);
    FollowInEveryRow(&MapMobMaster::Map);
    FollowInEveryRow(&MapObjectMaster::Spot);
    FollowInEveryRow(&MapObjectSpotMaster::Map);
    FollowInEveryRow(&MapSpotMaster::Map);
    FollowInEveryRow(&MissionDetailMaster::Panel, &MissionDetailMaster::Rewards, &MissionDetailMaster::CommandMaster);
    FollowInEveryRow(&MissionPanelMaster::Group, &MissionPanelMaster::AllCompleteRewards);
    FollowInEveryRow(&MusicMaster::Unit, &MusicMaster::PurchaseBonuses);
    FollowInEveryRow(&MusicMixMaster::Music);
    FollowInEveryRow(&QuestBlockMaster::Map, &QuestBlockMaster::Chart, &QuestBlockMaster::Option,
                     &QuestBlockMaster::AssistOption, &QuestBlockMaster::FirstRewards, &QuestBlockMaster::LoopRewards);
    FollowInEveryRow(&QuestClubDeckMaster::Spot, &QuestClubDeckMaster::Item);
    FollowInEveryRow(&QuestDeckMaster::Card);
    FollowInEveryRow(&RaidBossMaster::Aggregation, &RaidBossMaster::CharacterMatchParameterBonus,
                     &RaidBossMaster::CardMatchParameterBonuses);
    FollowInEveryRow(&SlotRewardMaster::Stock);
    FollowInEveryRow(&StockMaster::ViewCategory);
    FollowInEveryRow(&TowerMaster::CharacterMatchParameterBonus, &TowerMaster::AttributeMatchParameterBonus,
                     &TowerMaster::CardMatchParameterBonuses);
    FollowInEveryRow(&TowerStageMaster::Tower, &TowerStageMaster::Musics, &TowerStageMaster::Rewards);
    FollowInEveryRow(&UnitEpisodeMaster::Unit);
    FollowInEveryRow(&LiveSEPackMaster::PurchaseMaster);
}

TEST_F(PackedTables, EveryRewardIsSomethingThatExists)
{
    ExpectRewardsExist(&RewardMaster::Category, &RewardMaster::Amount);
    ExpectRewardsExist(&BingoRewardMaster::RewardCategory, &BingoRewardMaster::RewardAmount);
    ExpectRewardsExist(&CardAffectionRewardMaster::Category, &CardAffectionRewardMaster::Amount);
    ExpectRewardsExist(&CharacterRankRewardMaster::Category, &CharacterRankRewardMaster::Amount);
    ExpectRewardsExist(&EventPointRewardMaster::Category, &EventPointRewardMaster::Amount);
    ExpectRewardsExist(&EventRankingRewardMaster::Category, &EventRankingRewardMaster::Amount);
    ExpectRewardsExist(&ExchangeItemMaster::RewardCategory, &ExchangeItemMaster::RewardAmount);
    FollowInEveryRow(&MissionDetailMaster::RewardMaster, &MissionDetailMaster::ConditionValue);
    FollowInEveryRow(&AchievementMaster::RewardMaster, &AchievementMaster::ConditionValue);
}

// If a row has BonusCardIds but no CardMatchParameterBonuses, a deck with one of these cards cannot be shown.
TEST_F(PackedTables, BossesAndTowersWithBonusCardsDefineTheirBonus)
{
    const auto expectBonuses = [](const auto* row) {
        EXPECT_TRUE(row->BonusCardIds.empty() || !row->CardMatchParameterBonuses().empty())
            << row->Name << " has BonusCardIds, but no CardMatchParameterBonuses";
    };
    std::ranges::for_each(RowsOf<RaidBossMaster>(), expectBonuses);
    std::ranges::for_each(RowsOf<TowerMaster>(), expectBonuses);
}

TEST_F(PackedTables, TheRowsThatTheProgramNeedsByIdExist)
{
    ExpectRows<CharacterMaster>({811, 911});
    ExpectRows<ClubItemSpotMaster>({11, 12, 22, 23});
    ExpectRows<CommandMaster>({0});
    ExpectRows<HelpMaster>({CommonValueTypeExtensions::GetValue(CommonValueType::ConvertedRewardHelpId)});
    ExpectRows<LiveSEPackMaster>({1});
    ExpectRows<MapMaster>({0, 61});
    ExpectRows<MusicMaster>({1});
    ExpectRows<ParameterLevelMaster>({0, 1});
    ExpectRows<RarityMaster>({1, 2, 3, 4, 7});
    ExpectRows<StockMaster>({1, 2, 701, 702, 703, 704, 904, 9901, 9902, 9903});
    for (const int tutorial : {10200001, 10300001, 10500002, 10800001, 20100002, 20300002})
        ExpectRows<EpisodeMaster>({{EpisodeCategory::Tutorial, tutorial}});
    for (int id = 0; id < std::ssize(RowsOf<AssistOptionPresetMaster>()); ++id)
        ExpectRows<AssistOptionPresetMaster>({id});
    for (int category = 1; category <= std::to_underlying(LiveSECategory::LongLoop); ++category) {
        EXPECT_TRUE(LiveSEMaster::Any([category](const LiveSEMaster* sound) {
            return sound->LiveSEPackMaster()->IsDefault() && std::to_underlying(sound->Category) == category;
        })) << category;
    }

    EXPECT_EQ(RowsOf<CommonValueMaster>().size(), 35);
    if (EventMaster::Any([](const EventMaster* event) { return event->Type == EventType::Poker; })) {
        EXPECT_EQ(RowsOf<PokerCoinMultiplierMaster>().size(), 10);
        EXPECT_EQ(RowsOf<TrumpMaster>().size(), 52);
    }
    EXPECT_EQ(AssistOptionPresetMaster::Get(0)->StatusCode, 0);
    EXPECT_NO_THROW(VoltageRecoverMaster::GetByCount(1));
    EXPECT_NO_THROW(MileageMaster::Get(0));
    EXPECT_THAT(MultiRoomMaster::GetNormalRoomList(), Not(Contains(MultiRoomMaster::Get(9999))));
    EXPECT_FALSE(MapMaster::Get(0)->IsValidTerm());
    EXPECT_FALSE(ExchangeMaster::GetOrDefault(5));
}

TEST_F(PackedTables, EveryCardCanReachItsHighestLevel)
{
    for (const CardMaster* card : RowsOf<CardMaster>()) {
        SCOPED_TRACE(card->Id);
        const std::vector<int>& caps = card->Rarity()->MaxLevels;
        ASSERT_EQ(std::ssize(caps), card->MaxLimitBreakCount() + 1);

        int limitBreaks = 0;
        int weaker = 0;
        for (int level = 1; level <= caps.back(); ++level) {
            if (level > caps[limitBreaks])
                EXPECT_THAT(card->GetLimitBreakItemMasters(++limitBreaks), Not(IsEmpty()));
            EXPECT_TRUE(CardExpMaster::GetOrDefault(level));
            const CardParameters parameters = card->GetParameters(level, limitBreaks, 0, {});
            const int total = parameters[0] + parameters[1] + parameters[2];
            EXPECT_GT(total, std::exchange(weaker, total)) << "level " << level;
        }

        EXPECT_GT(card->MaxSkillExpMaster()->Level, 1);
        EXPECT_TRUE(card->GetCommonCardStackStock());
        EXPECT_GE(card->GetAffectionRewardMasters().size(), 2);
        EXPECT_TRUE(card->GetEpisodeRewardMaster());
        ExpectRows<EpisodeMaster>({{EpisodeCategory::Card, card->Id}});
        ExpectRows<PassiveSkillDescriptionMaster>({card->PassiveSkill()->Type});
        // Cards whose GachaCardAttribute is 0 are not in the general pool. Players get them as rewards, or from a gacha
        // that names them.
        if (card->GachaCardAttribute != 0) {
            SampleWorld::StopClock(std::max(card->StartDate, Today));
            EXPECT_THAT(card->GetAcquisitionAreas().Gachas, Not(IsEmpty()));
        }
    }
}

TEST_F(PackedTables, EveryTextHasItsPlaceholdersFilled)
{
    const auto expectTexts = []<class Row>(std::string (Row::*text)() const) {
        for (const Row* row : RowsOf<Row>())
            EXPECT_THAT((row->*text)(), IsAFinishedText()) << Row::UntypedTable().Name();
    };
    expectTexts(&CardMaster::GetCardStackItemName);
    expectTexts(&ClubItemDetailMaster::GetEffectString);
    expectTexts(&ConditionMaster::Expression);
    expectTexts(&EventAggregationBaseMaster::GetName);
    expectTexts(&GachaRouletteMaster::GetName);
    expectTexts(&MissionDetailMaster::NotifyGroupName);
    for (const MusicMaster* song : RowsOf<MusicMaster>())
        EXPECT_THAT(song->GetAuthors(" "), IsAFinishedText()) << song->Id;
}

TEST_F(PackedTables, EveryGachaHasCardsForEachPossibleRarity)
{
    for (const GachaMaster* gacha : RowsOf<GachaMaster>()) {
        SCOPED_TRACE(gacha->Id);
        SampleWorld::StopClock(std::max(gacha->StartDate, Today));
        const auto expectCards = [gacha](const GachaTableRateMaster* rates, const std::vector<int>& lists) {
            for (std::size_t slot = 0; slot < rates->Rates.size(); ++slot) {
                if (rates->Rates[slot] > 0)
                    EXPECT_THAT(gacha->GetTable(lists.at(slot), rates->RarityIds.at(slot), 1), Not(IsEmpty())) << slot;
            }
        };
        for (const GachaTableRateMaster* rates : gacha->TableRates())
            expectCards(rates, gacha->TableIds);
        for (const GachaBonusMaster* bonus : {gacha->MainBonus(), gacha->SubBonus()}) {
            if (bonus->MaxValue > 0)
                expectCards(bonus->TableRate(), bonus->TableIds);
        }
        for (const CardMaster* card : gacha->PickUpCards())
            EXPECT_TRUE(gacha->IsCardAvailable(card)) << card->Id;
        EXPECT_THAT(gacha->GetDraws(), Not(IsEmpty()));
    }
}

TEST_F(PackedTables, GachasAnnouncedAsReturningHaveAStartDate)
{
    const Date always(2020, 1, 1); // the packer gives this StartDate to rows that have none
    for (const GachaMaster* gacha : RowsOf<GachaMaster>())
        if (gacha->Category == GachaCategory::Revival && gacha->ShowHomeAnimation)
            EXPECT_GT(gacha->StartDate, always)
                << gacha->Name << " needs a StartDate, because it is announced as a return";
}

TEST_F(PackedTables, EveryScreenFindsTheRowsItNeeds)
{
    const auto expectEpisodes = []<class Row>(EpisodeCategory category, const std::vector<const Row*>& rows) {
        for (const Row* row : rows)
            ExpectRows<EpisodeMaster>({{category, row->Id}});
    };
    expectEpisodes(EpisodeCategory::Unit, RowsOf<UnitEpisodeMaster>());
    expectEpisodes(EpisodeCategory::Event, RowsOf<EventEpisodeMaster>());
    expectEpisodes(EpisodeCategory::Character, RowsOf<CharacterEpisodeMaster>());
    expectEpisodes(EpisodeCategory::LiveResult, RowsOf<LiveResultEpisodeMaster>());
    expectEpisodes(EpisodeCategory::Map, RowsOf<MapEventMaster>());

    for (const EventMaster* event : RowsOf<EventMaster>())
        for (const int medal : StockMaster::GetEventMedalIds(event->Type))
            ExpectRows<StockMaster>({medal});
    for (const RaidBossMaster* boss : RowsOf<RaidBossMaster>()) {
        EXPECT_TRUE(CardMaster::Any([boss](const CardMaster* card) {
            return card->Rarity()->HasOnlyUpgradedIllust()
                   && std::ranges::count(boss->SpecificBonusCharacterIds, card->CharacterPrimaryKey) > 0;
        })) << boss->Name
            << " gives a bonus only to characters without a card that the event's screen can show";
        EXPECT_EQ(RaidBossMaster::OfRoom(boss->EventId, boss->RoomId), boss)
            << boss->Name << " has the same room as another boss, so players in that room would attack the other one";
    }
    for (const BingoCardMaster* card : RowsOf<BingoCardMaster>())
        EXPECT_TRUE(BingoRewardMaster::Any([card](const BingoRewardMaster* reward) {
            return reward->RewardPhaseId == card->RewardPhaseId && reward->Category == BingoRewardCategory::Complete;
        })) << "there is no reward for a full bingo card from number "
            << card->MinCardNumber << " on";
    for (const ExchangeMaster* shop : RowsOf<ExchangeMaster>())
        EXPECT_THAT(shop->GetItems(), Not(IsEmpty())) << shop->Id;
    for (const ClubItemMaster* item : RowsOf<ClubItemMaster>())
        EXPECT_TRUE(item->GetDetail(1)) << item->Id;
    for (const TitleDisplayMaster* title : RowsOf<TitleDisplayMaster>())
        EXPECT_TRUE(CardDisplayMaster::GetRandom(title->CardDisplayGroupId)) << title->CardDisplayGroupId;

    for (const UnitMaster* unit : RowsOf<UnitMaster>()) {
        std::set<int> members;
        for (const CardMaster* card : RowsOf<CardMaster>())
            if (card->Character()->UnitPrimaryKey == unit->Id)
                members.insert(card->CharacterPrimaryKey);
        EXPECT_LE(members.size(), 5) << unit->Name << " has more members with cards than the list can show";
    }

    for (const QuestBlockMaster* block : RowsOf<QuestBlockMaster>()) {
        std::set<int> characters;
        for (const auto& card : block->GetCards())
            characters.insert(card->Master()->CharacterPrimaryKey);
        EXPECT_EQ(characters.size(), 4) << block->Id;
        EXPECT_EQ(block->GetClub().Items.size(), RowsOf<ClubItemSpotMaster>().size()) << block->Id;
    }
    for (const MapEventMaster* scene : RowsOf<MapEventMaster>()) {
        const std::size_t people = scene->Characters().size();
        for (const auto* values : {&scene->Motions, &scene->Directions, &scene->Skins})
            EXPECT_EQ(values->size(), people) << scene->Id;
        EXPECT_TRUE(MapSpotMaster::Any([&](const MapSpotMaster* spot) {
            const bool isOnItsMap = scene->MapPrimaryKey == 0 || scene->MapPrimaryKey == spot->MapPrimaryKey;
            return isOnItsMap && spot->Positions().size() >= people;
        })) << scene->Id;
    }
}

TEST_F(PackedTables, GachasLoginBonusesAndMissionsNeverRunOut)
{
    for (const int year : {2025, 2027, 2045}) {
        SampleWorld::StopClock(Date(year, 1, 15));
        UsePackedTables();
        SCOPED_TRACE(year);
        EXPECT_GT(CountRunning<GachaMaster>(), 0);
        EXPECT_GT(CountRunning<LoginBonusMaster>(), 0);
        EXPECT_GT(CountRunning<MissionGroupMaster>(), 0);
        EXPECT_EQ(CountRunning<QuestMapMaster>() > 0, !RowsOf<QuestMapMaster>().empty());
        EXPECT_EQ(CountRunning<TowerMaster>() > 0, !RowsOf<TowerMaster>().empty());
        EXPECT_EQ(CountRunning<TitleDisplayMaster>(), 1);
        EXPECT_GT(CountRunning<TutorialMusicMaster>(), 0);
    }
}

TEST_F(PackedTables, ExactlyOneEventRunsEachWeek)
{
    // Begins with a week that contains a leap day.
    const Date monday(2028, 2, 28, 6);
    const int weeks = static_cast<int>(RowsOf<EventMaster>().size());
    std::set<int> events;
    for (int week = 0; week < 2 * weeks; ++week) {
        const Date start = monday.AddDays(7 * week);
        SCOPED_TRACE(start);
        SampleWorld::StopClock(start);
        UsePackedTables();
        EXPECT_EQ(CountRunning<EventMaster>(), 1);
        const EventMaster* event = EventMaster::GetCurrent();
        ASSERT_TRUE(event && event->IsOpeningTerm());
        EXPECT_EQ(event->StartDate, start);
        for (const EventMaster* each : RowsOf<EventMaster>())
            if (each->ShowMissionButton)
                EXPECT_EQ(MissionGroupMaster::Get(100 + each->Id)->IsValidTerm(), each == event) << each->Id;
        EXPECT_EQ(events.insert(event->Id).second, week < weeks);

        const bool isMedley = event->Type == EventType::Medley;
        EXPECT_EQ(CountRunning<EventMedleySetlistMaster>() > 0, isMedley);
        EXPECT_EQ(CountRunning<RaidBossMaster>() > 0, event->Type == EventType::Raid);
        EXPECT_EQ(ExchangeMaster::Get(4)->IsValidTerm(), true);
        EXPECT_GT(ExchangeMaster::Get(4)->DeliveryDate, start);

        SampleWorld::StopClock(start.AddSeconds(1));
        EXPECT_EQ(EventMaster::GetStoryUnlocks().size(), RowsOf<EventMaster>().size() - 1);
        SampleWorld::StopClock(event->ReceptionCloseDate);
        EXPECT_TRUE(event->IsCountingTerm());
        SampleWorld::StopClock(start.AddDays(7).AddSeconds(-1));
        EXPECT_TRUE(event->IsResultTerm());
    }
}

// When a song's term ends, set lists with this song can no longer be played, and missions for it can no longer be
// completed. That may also block all later missions.
TEST_F(PackedTables, SongsStayAvailableWhileSetListsOrMissionsNeedThem)
{
    // Recurring set lists and missions never end, so their songs must still be available in the far future.
    SampleWorld::StopClock(Date(2045, 1, 15));
    UsePackedTables();
    const auto expectSong = [](int id, Date end, const std::string& where) {
        EXPECT_GE(MusicMaster::Get(id)->EndDate, end) << "song " << id << " ends before " << where;
    };
    for (const EventMedleySetlistMaster* setlist : RowsOf<EventMedleySetlistMaster>())
        for (const int id : setlist->MusicIds)
            expectSong(id, setlist->EndDate, setlist->Name);
    for (const MissionDetailMaster* mission : RowsOf<MissionDetailMaster>())
        if (mission->ConditionId < std::to_underlying(GoalCondition::CardLevels) && mission->ConditionValues.size() > 1)
            expectSong(mission->ConditionValues[1], mission->Panel()->Group()->EndDate, mission->Title);
}

TEST_F(PackedTables, ReleasedSongsCanBePlayedAloneAndInMedleys)
{
    using enum ChartSectionType;
    for (const MusicMaster* song : RowsOf<MusicMaster>()) {
        if (!song->IsValidTerm())
            continue;
        EXPECT_TRUE(ChartMaster::Get(song->Id, ChartDifficulty::Hard)) << song->Id;
        for (const ChartSectionType section : {Begin, Middle, End, DJSimulator})
            EXPECT_TRUE(song->IsValid(section)) << song->Id;
    }
    for (const ChartMaster* chart : RowsOf<ChartMaster>()) {
        EXPECT_EQ(chart->Id, chart->MusicPrimaryKey * 10 + std::to_underlying(chart->Difficulty));
        ExpectRows<ChartNoteCountMaster>({{chart->Id, Full}});
    }
}
