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

// A tab of the item list, if its id is above 0.
struct StockViewCategoryMaster : MasterBase<int, StockViewCategoryMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<StockViewCategoryMaster>& Describe();
};

// Something that players hold by count.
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

    // What an item's experience is multiplied by on a card of the rarity or character that it is bound to.
    static constexpr int BuffSkillExpMultiplier = 5;
    static constexpr int BuffExpMultiplier = 25;

    // What is spent when a stock has run out. It goes one step, and one way.
    static const std::map<int, int> NextConsumeStockIds;

    int Id = 0;
    std::string Name;
    StockCategory Category{};
    int ViewCategoryPrimaryKey = 0;
    std::string Summary;
    int AttributeId = 0;
    int Rarity = 0; // of the cards that it is bound to; 0: none
    int Exp = 0;
    int BuffCharacterId = 0; // whom it is bound to; 0: nobody
    int RecoveryAmount = 0;
    int ConsumeAmount = 0; // what one use takes
    int MaxAmount = 0;
    Date StartDate;
    Date EndDate;
    bool IsAppropriateSales = false;

    const StockViewCategoryMaster* ViewCategory() const;

    // What the player can spend of it, the stock that stands in for it included.
    int GetStockNumOnConsume() const;
    // Throws for what is no kind of event.
    static std::vector<int> GetEventMedalIds(EventType type);

    // Client only.
    TextureTask GetTextureAsync() const;
    TextureTask GetFramelessIconAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<StockMaster>& Describe();
};

// One of the things that a random item may turn out to be.
struct RandomStockMaster : MasterBase<int, RandomStockMaster> {
    int Id = 0;
    int OriginalStockId = 0;
    int StockId = 0;
    int Amount = 0;
    int Rate = 0; // its weight

    int PrimaryKey() const { return Id; }
    static const RecordTable<RandomStockMaster>& Describe();
};
