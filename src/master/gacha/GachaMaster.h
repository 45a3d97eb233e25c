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

struct GachaMaster : MasterBase<int, GachaMaster> {
    // A card with its weight in a list. Weights are relative to the other weights of the same list.
    struct WeightedCard {
        const CardMaster* Card = nullptr;
        std::int64_t Weight = 0;
    };

    // Stands for a missing bonus in the results of MainBonus() and SubBonus().
    static const GachaBonusMaster EmptyBonus;

    int Id = 0;
    std::string Name;
    std::vector<int> TableRatesPrimaryKey;
    // The ids (GachaTableMaster::TableId) of the card lists from which the gacha draws. The list at index i is chosen
    // with the weight Rates[i] of a GachaTableRateMaster. All rows of TableRates() use the same lists.
    std::vector<int> TableIds;
    std::vector<int> PickUpCardsPrimaryKey;
    std::string Summary;
    bool HasSpecificBg = false;
    Date StartDate;
    Date EndDate;
    std::string Note;
    std::string Detail;
    std::vector<std::string> Unused; // the table has this column, but the game does not use it
    int LoginTriggerMinutes = 0;
    bool ShowHomeAnimation = false;
    bool HasPickUpDuplicateBonus = false;
    int GachaCardAttribute = 0; // the general pool only has cards with all these bits
    int AscendingSortId = 0;
    GachaCategory Category{};
    // for each diamond or ticket that a draw costs, the player gets one piece of this stock; 0: none
    int BonusStockId = 0;
    int SelectBonusMaxValue = 0; // how many cards a player must draw to choose a bonus; 0: no such bonus
    std::vector<int> SelectBonusCardsPrimaryKey;
    std::vector<int> SelectBonusRewardsPrimaryKey;
    std::vector<int> PickUpDuplicateBonusStockIds;
    std::vector<int> PickUpDuplicateBonusStockAmounts;
    GachaType Type{};
    // The name misleads: this is how often a player can keep one of the sets that an audition shows. 0: no limit.
    int StepLoopCount = 0;
    std::vector<int> HomeAnimationCardsPrimaryKey;
    Date OtherCardDate; // the general pool only has cards that came out up to this date; when unset, up to StartDate
    bool PickUpLevelMax = false;

    std::vector<const GachaTableRateMaster*> TableRates() const;
    std::vector<const CardMaster*> PickUpCards() const;
    std::vector<const CardMaster*> SelectBonusCards() const;
    std::vector<const RewardMaster*> SelectBonusRewards() const;
    std::vector<const CardMaster*> HomeAnimationCards() const;

    bool IsTutorial() const { return Category == GachaCategory::Tutorial; }
    // When the gacha has no such bonus, MainBonus() and SubBonus() return EmptyBonus, never null.
    const GachaBonusMaster* MainBonus() const;
    const GachaBonusMaster* SubBonus() const;
    std::vector<const GachaDrawMaster*> GetDraws() const;

    // Returns the cards that can be drawn from the list `tableId`, with their weights. First come the cards that the
    // list names, and then the general pool's cards of the rarity `rarityId`, if the list contains the pool.
    // `pickUpMultiplier` makes the named cards more probable and the pool less probable. It has no effect on a list
    // without the pool.
    std::vector<WeightedCard> GetTable(int tableId, int rarityId, std::int64_t pickUpMultiplier) const;
    // Returns the `pickUpMultiplier` for GetTable(). Roulette effects that the player has won can raise the chances of
    // pick-up cards, each by a factor. The result is the product of these factors. `index` is an index in
    // GachaTableRateMaster::Rates: effects that are only for another index do not count.
    static std::int64_t GetPickUpMultiplier(const std::vector<const GachaRouletteMaster*>& roulettes, int index);
    bool IsCardAvailable(const CardMaster* card) const;

    static std::string GachaBannerUrl(int id);

    // Only the client has these functions. IsNew() is true until the player has looked at the gacha. It reads save
    // data, so do not call it every frame.
    bool IsNew() const;
    TextureTask GetLogoTextureAsync() const;

    // Caches for MainBonus() and SubBonus(). Call these functions instead.
    mutable const GachaBonusMaster* CachedMainBonus = nullptr;
    mutable const GachaBonusMaster* CachedSubBonus = nullptr;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaMaster>& Describe();
};

// A way to draw from a gacha, such as one card or ten cards at once. In a step gacha, each row is one step.
struct GachaDrawMaster : MasterBase<int, GachaDrawMaster> {
    int Id = 0;
    int GachaPrimaryKey = 0;
    // For each row of the gacha's TableRates(), in the same order: how many cards are drawn with the rates of this row.
    std::vector<int> DrawAmounts;
    int StockPrimaryKey = 0;
    int StockAmount = 0;
    int DrawLimit = 0; // 0: no limit; in an audition, the number of sets that it shows
    bool IsResetLimitEveryday = false;
    std::vector<int> RouletteTargetsPrimaryKey;
    std::vector<int> RouletteRates;

    const GachaMaster* Gacha() const;
    const StockMaster* Stock() const;
    std::vector<const GachaRouletteMaster*> RouletteTargets() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaDrawMaster>& Describe();
};
