#pragma once

#include "master/MasterBase.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "shared/ClientTypes.h"

struct GachaDrawMaster;

enum class GachaCategory {
    Normal = 1,
    Tutorial = 2,
    Event = 3,
    Birthday = 4,
    StartDash = 5,
    Revival = 6,
    Special = 7,
};
const EnumTable& DescribeEnum(GachaCategory);

enum class GachaType { Normal, StepUp, Audition };
const EnumTable& DescribeEnum(GachaType);

// A gacha, from which players draw cards at random.
struct GachaMaster : MasterBase<int, GachaMaster> {
    // A card with its weight in a list. A weight only counts in relation to the others of the same list.
    struct WeightedCard {
        const CardMaster* Card = nullptr;
        std::int64_t Weight = 0;
    };

    // What MainBonus() and SubBonus() return when the gacha has no such bonus.
    static const GachaBonusMaster EmptyBonus;

    int Id = 0;
    std::string Name;
    std::vector<int> TableRatesPrimaryKey;
    std::vector<int> TableIds; // the GachaTableMaster list for each rarity slot, shared by all TableRates
    std::vector<int> PickUpCardsPrimaryKey;
    std::string Summary;
    bool HasSpecificBg = false;
    Date StartDate;
    Date EndDate;
    std::string Note;
    std::string Detail;
    std::vector<std::string> Unused; // stored in the files, but never read
    int LoginTriggerMinutes = 0;
    bool ShowHomeAnimation = false;
    bool HasPickUpDuplicateBonus = false;
    int GachaCardAttribute = 0; // a card belongs to the general pool when it has all these bits
    int AscendingSortId = 0;
    GachaCategory Category{};
    int BonusStockId = 0;        // a stock of which each draw gives as many as it cost; 0: none
    int SelectBonusMaxValue = 0; // how many cards must be drawn for the choice of a bonus; 0: no such bonus
    std::vector<int> SelectBonusCardsPrimaryKey;
    std::vector<int> SelectBonusRewardsPrimaryKey;
    std::vector<int> PickUpDuplicateBonusStockIds;
    std::vector<int> PickUpDuplicateBonusStockAmounts;
    GachaType Type{};
    int StepLoopCount = 0; // for an audition: how many results a player can keep; 0: no limit
    std::vector<int> HomeAnimationCardsPrimaryKey;
    Date OtherCardDate; // the general pool has no cards that came out later; when unset, StartDate counts
    bool PickUpLevelMax = false;

    std::vector<const GachaTableRateMaster*> TableRates() const;
    std::vector<const CardMaster*> PickUpCards() const;
    std::vector<const CardMaster*> SelectBonusCards() const;
    std::vector<const RewardMaster*> SelectBonusRewards() const;
    std::vector<const CardMaster*> HomeAnimationCards() const;

    bool IsTutorial() const { return Category == GachaCategory::Tutorial; }
    // Never null, see EmptyBonus.
    const GachaBonusMaster* MainBonus() const;
    const GachaBonusMaster* SubBonus() const;
    std::vector<const GachaDrawMaster*> GetDraws() const;

    // The cards of one rarity slot: first those that the list `tableId` names, then the general pool. The multiplier
    // raises the weights of the named cards, and lowers those of the pool by as much.
    std::vector<WeightedCard> GetTable(int tableId, int rarityId, std::int64_t pickUpMultiplier) const;
    // The multiplier that GetTable() needs for the rarity slot `index`. `roulettes` are the roulette slots that the
    // player has won.
    static std::int64_t GetPickUpMultiplier(const std::vector<const GachaRouletteMaster*>& roulettes, int index);
    bool IsCardAvailable(const CardMaster* card) const;

    static std::string GachaBannerUrl(int id);

    // Client only. IsNew() is true until the player has looked at the gacha. It reads save data, so do not call it in
    // every frame.
    bool IsNew() const;
    TextureTask GetLogoTextureAsync() const;

    // Read them through MainBonus() and SubBonus().
    mutable const GachaBonusMaster* CachedMainBonus = nullptr;
    mutable const GachaBonusMaster* CachedSubBonus = nullptr;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaMaster>& Describe();
};

// A way to draw from a gacha, such as one card or ten. In a step-up gacha, it is one of the steps.
struct GachaDrawMaster : MasterBase<int, GachaDrawMaster> {
    int Id = 0;
    int GachaPrimaryKey = 0;
    std::vector<int> DrawAmounts; // how many cards are drawn with each of the gacha's TableRates
    int StockPrimaryKey = 0;
    int StockAmount = 0;
    int DrawLimit = 0; // 0: no limit
    bool IsResetLimitEveryday = false;
    std::vector<int> RouletteTargetsPrimaryKey;
    std::vector<int> RouletteRates;

    const GachaMaster* Gacha() const;
    const StockMaster* Stock() const;
    std::vector<const GachaRouletteMaster*> RouletteTargets() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaDrawMaster>& Describe();
};
