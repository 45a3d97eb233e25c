#pragma once

#include "core/OrderedSet.h"
#include "master/MasterBase.h"
#include "master/items/StockMaster.h"

// The animations that can lead up to the result of a spin. The values are flags.
enum class SlotEffectPhase {
    None = 0,
    SD = 1,
    Reach = 2,
    Stamp = 4,
    UnitLogo = 8,
    FlavorText = 16,
    Shutdown = 32,
    Card = 64,
};
const EnumTable& DescribeEnum(SlotEffectPhase);

// One possible combination of the animations that lead up to the result of a spin.
struct SlotEffectMaster : MasterBase<int, SlotEffectMaster> {
    static constexpr int Jackpot = 1, Win = 2, Miss = 3;

    int Id = 0;
    int EffectId = 0; // the result: Jackpot, Win or Miss
    SlotEffectPhase Phase{};
    int NormalRate = 0;
    int ChanceTimeRate = 0;
    int ToChanceRate = 0; // in percent: how often a spin that shows this row's animations is followed by chance time

    int PrimaryKey() const { return Id; }
    static const RecordTable<SlotEffectMaster>& Describe();
};

struct SlotRewardMaster : MasterBase<int, SlotRewardMaster> {
    int Id = 0;
    int StockPrimaryKey = 0;
    int Amount = 0;
    int NormalRate = 0;
    int ChanceTimeRate = 0;
    int EffectId = 0; // SlotEffectMaster::Jackpot, Win or Miss
    int CardId = 0;
    int StampId = 0;

    const StockMaster* Stock() const;
    // The CardId of every prize that has one. The characters of these cards stand beside the machine.
    static OrderedSet<int> MemberCardIds();

    int PrimaryKey() const { return Id; }
    static const RecordTable<SlotRewardMaster>& Describe();
};
