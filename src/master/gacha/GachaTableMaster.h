#pragma once

#include "master/MasterBase.h"

enum class GachaRouletteType { PickUpUp = 1, RarityUp = 2, StockPresent = 3 };
const EnumTable& DescribeEnum(GachaRouletteType);

// One effect that the roulette of a step gacha can bring: better chances or extra items in the last step. The last step
// uses up all effects that the player has won.
struct GachaRouletteMaster : MasterBase<int, GachaRouletteMaster> {
    int Id = 0;
    GachaRouletteType Type{};
    // With RarityUp: the index in GachaTableRateMaster::Rates of the rarity that becomes more probable. With PickUpUp:
    // the index there of the rarity whose pick-up cards become more probable, or -1 for all rarities. With
    // StockPresent: the id of the stock that the player gets.
    int TargetId = 0;
    int EffectValue = 0; // the factor for the chances, or the amount of the stock
    int DrawLimit = 0;

    bool IsStock() const { return Type == GachaRouletteType::StockPresent; }
    std::string GetName() const;
    std::string GetDescription(int totalSteps) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaRouletteMaster>& Describe();
};

// A card in one of the lists from which gachas draw. Rate is the weight of the card in that list.
struct GachaTableMaster : MasterBase<int, GachaTableMaster> {
    int Id = 0;
    int TableId = 0;
    int CardId = 0; // 0 stands for all cards of the general pool that the list does not name
    int Rate = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaTableMaster>& Describe();
};

// The rarity slots of a gacha. A draw first picks one of these slots at random, and then one of its cards. Rates has
// the weights of the slots, and RarityIds the rarities of their cards.
struct GachaTableRateMaster : MasterBase<int, GachaTableRateMaster> {
    int Id = 0;
    std::vector<int> Rates;
    std::vector<int> RarityIds;
    std::string TabName;
    std::string Description;

    // Returns Rates as they are after the player has won these roulette effects. If the chance of one rarity rises, the
    // other rarities lose the same amount in total, beginning with the most probable one.
    std::vector<std::int64_t> GetModifiedRates(const std::vector<const GachaRouletteMaster*>& roulettes) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaTableRateMaster>& Describe();
};

// A gauge that fills with each card drawn from a gacha, and gives an extra card when it is full. A gacha can have two,
// the main and the sub gauge.
struct GachaBonusMaster : MasterBase<std::tuple<int, bool>, GachaBonusMaster> {
    int GachaId = 0;
    bool IsMain = false;
    int MaxValue = 0; // how many cards must be drawn to fill the gauge; 0: there is no such gauge
    int TableRatePrimaryKey = 0;
    std::vector<int> TableIds;
    std::string Text;

    const GachaTableRateMaster* TableRate() const;

    std::tuple<int, bool> PrimaryKey() const { return {GachaId, IsMain}; }
    static const RecordTable<GachaBonusMaster>& Describe();
};
