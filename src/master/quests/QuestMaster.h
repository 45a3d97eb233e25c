#pragma once

#include "master/MasterBase.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/RewardMaster.h"
#include "master/live/OptionPresetMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/ClientTypes.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/Card.h"
#include "shared/objects/Club.h"

namespace Shared::Services {
struct ScoreData;
}

// A quest map: a board of blocks, each of which is a live. New blocks are unlocked every day.
struct QuestMapMaster : MasterBase<int, QuestMapMaster> {
    int Id = 0;
    std::string Name;
    Date StartDate;
    Date EndDate;
    // How many lives a player can clear on this map each day without paying for more. Also the number of blocks that
    // are unlocked each day.
    int MaxPlayableCount = 0;
    std::string BGM;
    std::string BackgroundPrefabFileName;
    int RecoveryStockId = 0;
    int RecoveryStockAmount = 0;

    bool HasBGM() const { return !BGM.empty(); }
    // The highest Order of a block that is unlocked at this time. To play a block, the player must also have cleared
    // the block before it.
    int GetPlayableOrder(Date now) const;
    static std::string QuestBannerUrl(int id);

    // Only the client has this function.
    TextureTask GetLogoTextureAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<QuestMapMaster>& Describe();
};

// The result that decides whether a block is cleared. Hp, MaxCombo and Score must reach the block's ConditionValue.
// With the other types, at most ConditionValue notes may have the named judgement or a worse one.
enum class QuestConditionType {
    Hp = 1,
    MaxCombo = 2,
    GreatCount = 3,
    GoodCount = 4,
    BadCount = 5,
    MissCount = 6,
    Score = 7,
};
const EnumTable& DescribeEnum(QuestConditionType);

// A block of a quest map: one live, which is played with a fixed deck and a fixed club.
struct QuestBlockMaster : MasterBase<int, QuestBlockMaster> {
    int Id = 0;
    int MapPrimaryKey = 0;
    int Order = 0;
    int ChartPrimaryKey = 0;
    ChartSectionType ChartSection{};
    int DeckId = 0;     // the block's deck, which consists of all rows of QuestDeckMaster with this Id
    int ClubDeckId = 0; // the block's club, which consists of all rows of QuestClubDeckMaster with this Id
    QuestConditionType ConditionType{};
    int ConditionValue = 0;
    int ClubFormationId = 0;
    int DeckPower = 0;
    int OptionPrimaryKey = 0;
    int AssistOptionPrimaryKey = 0;
    std::vector<int> FirstRewardsPrimaryKey;
    std::vector<int> LoopRewardsPrimaryKey;
    std::string Name;

    const QuestMapMaster* Map() const;
    const ChartMaster* Chart() const;
    const OptionPresetMaster* Option() const;
    const AssistOptionPresetMaster* AssistOption() const;
    std::vector<const RewardMaster*> FirstRewards() const;
    std::vector<const RewardMaster*> LoopRewards() const;

    std::string BlockName() const;
    // The cards and the club that the block prescribes, all at their highest level. Each call creates new objects.
    std::vector<std::shared_ptr<Shared::Objects::Card>> GetCards() const;
    Shared::Objects::Club GetClub() const;
    bool IsSuccess(const Shared::Services::ScoreData& data) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<QuestBlockMaster>& Describe();
};

// One card of a block's fixed deck.
struct QuestDeckMaster : MasterBase<std::tuple<int, int>, QuestDeckMaster> {
    int Id = 0;
    int Order = 0;
    int CardPrimaryKey = 0;
    CardIllustType IllustType{};

    const CardMaster* Card() const;

    std::tuple<int, int> PrimaryKey() const { return {Id, Order}; }
    static const RecordTable<QuestDeckMaster>& Describe();
};

// One item of a block's fixed club.
struct QuestClubDeckMaster : MasterBase<std::tuple<int, int>, QuestClubDeckMaster> {
    int Id = 0;
    int SpotPrimaryKey = 0;
    int ItemPrimaryKey = 0;
    bool UseSpecialEffect = false;

    const ClubItemSpotMaster* Spot() const;
    const ClubItemMaster* Item() const;

    std::tuple<int, int> PrimaryKey() const { return {Id, SpotPrimaryKey}; }
    static const RecordTable<QuestClubDeckMaster>& Describe();
};
