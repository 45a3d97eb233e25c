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

// A gacha.
struct GachaMaster : MasterBase<int, GachaMaster> {
    // A weight counts only against the others of its list.
    struct WeightedCard {
        const CardMaster* Card = nullptr;
        std::int64_t Weight = 0;
    };

    // Stands in for a bonus that a gacha does not have.
    static const GachaBonusMaster EmptyBonus;

    int Id = 0;
    std::string Name;
    std::vector<int> TableRatesPrimaryKey;
    std::vector<int> TableIds; // the list of cards for each rarity slot, of all its rate tables alike
    std::vector<int> PickUpCardsPrimaryKey;
    std::string Summary;
    bool HasSpecificBg = false;
    Date StartDate;
    Date EndDate;
    std::string Note;
    std::string Detail;
    std::vector<std::string> Unused; // has its place in the files, and no reader
    int LoginTriggerMinutes = 0;
    bool ShowHomeAnimation = false;
    bool HasPickUpDuplicateBonus = false;
    int GachaCardAttribute = 0; // bits that a card needs for the general pool
    int AscendingSortId = 0;
    GachaCategory Category{};
    int BonusStockId = 0;        // a draw gives as many of it as it cost; 0: none
    int SelectBonusMaxValue = 0; // draws that earn a choice; 0: no such bonus
    std::vector<int> SelectBonusCardsPrimaryKey;
    std::vector<int> SelectBonusRewardsPrimaryKey;
    std::vector<int> PickUpDuplicateBonusStockIds;
    std::vector<int> PickUpDuplicateBonusStockAmounts;
    GachaType Type{};
    int StepLoopCount = 0; // of an audition; 0: no limit
    std::vector<int> HomeAnimationCardsPrimaryKey;
    Date OtherCardDate; // later cards stay out of the general pool; unset: StartDate
    bool PickUpLevelMax = false;

    std::vector<const GachaTableRateMaster*> TableRates() const;
    std::vector<const CardMaster*> PickUpCards() const;
    std::vector<const CardMaster*> SelectBonusCards() const;
    std::vector<const RewardMaster*> SelectBonusRewards() const;
    std::vector<const CardMaster*> HomeAnimationCards() const;

    bool IsTutorial() const { return Category == GachaCategory::Tutorial; }
    // Never null.
    const GachaBonusMaster* MainBonus() const;
    const GachaBonusMaster* SubBonus() const;
    std::vector<const GachaDrawMaster*> GetDraws() const;

    // The cards of one rarity slot: those that the list names, then the general pool. The multiplier moves weight from
    // the pool to the named ones.
    std::vector<WeightedCard> GetTable(int tableId, int rarityId, std::int64_t pickUpMultiplier) const;
    // For one rarity slot, after the roulette slots that were won.
    static std::int64_t GetPickUpMultiplier(const std::vector<const GachaRouletteMaster*>& roulettes, int index);
    bool IsCardAvailable(const CardMaster* card) const;

    static std::string GachaBannerUrl(int id);

    // Client only.
    // Until the player has looked at it. Reads save data: not for every frame.
    bool IsNew() const;
    TextureTask GetLogoTextureAsync() const;

    // Read them through MainBonus() and SubBonus().
    mutable const GachaBonusMaster* CachedMainBonus = nullptr;
    mutable const GachaBonusMaster* CachedSubBonus = nullptr;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaMaster>& Describe();
};

// One way of drawing, or one step, of a gacha.
struct GachaDrawMaster : MasterBase<int, GachaDrawMaster> {
    int Id = 0;
    int GachaPrimaryKey = 0;
    std::vector<int> DrawAmounts; // their sum is the number of cards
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
