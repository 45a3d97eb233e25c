#pragma once

#include "master/MasterBase.h"

enum class GachaRouletteType { PickUpUp = 1, RarityUp = 2, StockPresent = 3 };
const EnumTable& DescribeEnum(GachaRouletteType);

// A slot of a step gacha's roulette.
struct GachaRouletteMaster : MasterBase<int, GachaRouletteMaster> {
    int Id = 0;
    GachaRouletteType Type{};
    int TargetId = 0;    // a rarity slot (-1: all), or the stock that is given
    int EffectValue = 0; // a factor, or the amount that is given
    int DrawLimit = 0;

    bool IsStock() const { return Type == GachaRouletteType::StockPresent; }
    std::string GetName() const;
    std::string GetDescription(int totalSteps) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaRouletteMaster>& Describe();
};

// An entry of a weighted list of cards.
struct GachaTableMaster : MasterBase<int, GachaTableMaster> {
    int Id = 0;
    int TableId = 0;
    int CardId = 0; // 0 stands for the general pool: every other card of the rarity
    int Rate = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaTableMaster>& Describe();
};

// The weights of a draw's rarity slots.
struct GachaTableRateMaster : MasterBase<int, GachaTableRateMaster> {
    int Id = 0;
    std::vector<int> Rates;
    std::vector<int> RarityIds;
    std::string TabName;
    std::string Description;

    // The weights after the roulette slots that were won. What one slot gains, the heaviest others lose.
    std::vector<std::int64_t> GetModifiedRates(const std::vector<const GachaRouletteMaster*>& roulettes) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<GachaTableRateMaster>& Describe();
};

// The main or the sub gauge of a gacha, which gives a draw when it is full.
struct GachaBonusMaster : MasterBase<std::tuple<int, bool>, GachaBonusMaster> {
    int GachaId = 0;
    bool IsMain = false;
    int MaxValue = 0; // draws that fill it; 0: no such bonus
    int TableRatePrimaryKey = 0;
    std::vector<int> TableIds;
    std::string Text;

    const GachaTableRateMaster* TableRate() const;

    std::tuple<int, bool> PrimaryKey() const { return {GachaId, IsMain}; }
    static const RecordTable<GachaBonusMaster>& Describe();
};
