#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"
#include "shared/objects/LiveSE.h"

enum class LiveSEPackCategory { SoundEffect = 1, CharacterVoice = 2, Collabo = 3 };
const EnumTable& DescribeEnum(LiveSEPackCategory);

// The price of a sound pack, and when it is on sale.
struct LiveSEPackPurchaseMaster : MasterBase<int, LiveSEPackPurchaseMaster> {
    int Id = 0; // the id of the sound pack
    Date StartDate;
    Date EndDate;
    int RequiredStockId = 0;
    int RequiredAmount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveSEPackPurchaseMaster>& Describe();
};

// A pack of sound effects that players can choose for their lives.
struct LiveSEPackMaster : MasterBase<int, LiveSEPackMaster> {
    int Id = 0;
    std::string Name;
    std::string Summary;
    LiveSEPackCategory Category{};
    Date StartDate;
    Date EndDate;

    bool IsDefault() const { return Id == 1; }
    // Null for a pack that is never sold.
    const LiveSEPackPurchaseMaster* PurchaseMaster() const;

    // Only the client has this function.
    TextureTask GetTextureAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveSEPackMaster>& Describe();
};

// A sound effect that players can choose for their lives.
struct LiveSEMaster : MasterBase<int, LiveSEMaster> {
    int Id = 0;
    int LiveSEPackMasterPrimaryKey = 0;
    LiveSECategory Category{};
    std::string Name;
    bool IsPreset = false; // whether this sound is the pack's suggestion for the category

    const ::LiveSEPackMaster* LiveSEPackMaster() const;

    bool IsLongLoop() const { return Category == LiveSECategory::LongLoop; }
    // Whether the sound can be used for `target`. Loops only fit LongLoop, and all other sounds fit everything else.
    bool CanSet(LiveSECategory target) const { return IsLongLoop() == (target == LiveSECategory::LongLoop); }
    static std::string GetAcbPath(int id);

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveSEMaster>& Describe();
};
