#pragma once

#include <array>
#include <map>

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

enum class EventType;

enum class StockCategory {
    Diamond = 0,
    Fragment = 1,
    Exp = 2,
    SkillExp = 3,
    LimitBreak = 4,
    VoltageRecovery = 5,
    Boost = 6,
    MusicShop = 7,
    Event = 8,
    GachaTicket = 9,
    Random = 10,
    ParameterLevelUp = 11,
    CardStack = 12,
    Other = 99,
};
const EnumTable& DescribeEnum(StockCategory);

// A tab of the item list and of the exchange shops. The item list has no tab for category 0.
struct StockViewCategoryMaster : MasterBase<int, StockViewCategoryMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<StockViewCategoryMaster>& Describe();
};

// Anything that players own by number, such as diamonds, tickets or training items.
struct StockMaster : MasterBase<int, StockMaster> {
    static constexpr int FreeDiamondId = 1;
    static constexpr int PaidDiamondId = 2;
    static constexpr std::array DiamondIds{FreeDiamondId, PaidDiamondId};
    static constexpr bool IsDiamond(int id) { return id == FreeDiamondId || id == PaidDiamondId; }
    static constexpr int CoverMusicMedalId = 701;
    static constexpr int CoverOwnMusicMedalId = 702;
    static constexpr int InstMusicMedalId = 703;
    static constexpr int InstOwnMusicMedalId = 704;
    static constexpr int FirstAnnivAuditionGachaStockId = 904;
    static constexpr int CoinId = 9901;
    static constexpr int SoundShellId = 9902;
    static constexpr int SoundPearlId = 9903;
    static constexpr int CollaboOwnMusicMedalId = SoundPearlId;

    // Some training items are made for the cards of one rarity or character. On these cards, the item brings several
    // times its experience: BuffSkillExpMultiplier times for the skill level, and BuffExpMultiplier times for the
    // card's level.
    static constexpr int BuffSkillExpMultiplier = 5;
    static constexpr int BuffExpMultiplier = 25;

    // Maps a stock to its substitute, which is spent when the player does not have enough of the stock. A substitute
    // has no substitute of its own.
    static const std::map<int, int> NextConsumeStockIds;

    int Id = 0;
    std::string Name;
    StockCategory Category{};
    int ViewCategoryPrimaryKey = 0;
    std::string Summary;
    int AttributeId = 0;
    int Rarity = 0; // the rarity of the cards for which the item is made; 0: all
    int Exp = 0;
    int BuffCharacterId = 0; // the character for whose cards the item is made; 0: all
    int RecoveryAmount = 0;
    // How many pieces one use takes. Gacha tickets use this field differently: it is the most tickets that a player can
    // spend at once, to make several draws. If it is 0, the player can only make one draw at a time.
    int ConsumeAmount = 0;
    int MaxAmount = 0;
    Date StartDate;
    Date EndDate;
    bool IsAppropriateSales = false;

    const StockViewCategoryMaster* ViewCategory() const;

    // How much of this stock the player can spend, together with its substitute from NextConsumeStockIds.
    int GetStockNumOnConsume() const;
    // The ids of the medals that belong to events of this type. Throws for EventType::None.
    static std::vector<int> GetEventMedalIds(EventType type);

    // Only the client has these functions.
    TextureTask GetTextureAsync() const;
    TextureTask GetFramelessIconAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<StockMaster>& Describe();
};

// One of the possible contents of a random item. The player gets one of them instead of the item.
struct RandomStockMaster : MasterBase<int, RandomStockMaster> {
    int Id = 0;
    int OriginalStockId = 0;
    int StockId = 0;
    int Amount = 0;
    int Rate = 0; // the weight of the row when the content is chosen at random

    int PrimaryKey() const { return Id; }
    static const RecordTable<RandomStockMaster>& Describe();
};
