#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"
#include "shared/objects/Reward.h"

// The bingo cards from one number on. Rows stand in ascending order.
struct BingoCardMaster : MasterBase<int, BingoCardMaster> {
    int MinCardNumber = 0;
    int LotNumberNeedPoint = 0; // event points for one ball
    int RewardPhaseId = 0;
    std::vector<int> CardImageIDs; // used in turn

    // Nothing when the row has no pictures, or the card comes before it.
    std::optional<std::string> GetTexturePath(int cardNumber) const;
    // Client only. Gives null in those cases.
    TextureTask GetTextureAsync(int cardNumber) const;

    int PrimaryKey() const { return MinCardNumber; }
    static const RecordTable<BingoCardMaster>& Describe();
};

enum class BingoRewardCategory { Bingo, Hit, Complete };
const EnumTable& DescribeEnum(BingoRewardCategory);

// A reward in the box of one phase.
struct BingoRewardMaster : MasterBase<int, BingoRewardMaster> {
    int Id = 0;
    int RewardPhaseId = 0;
    BingoRewardCategory Category{};
    int MaxAmount = 0;
    ::RewardCategory RewardCategory{};
    int RewardId = 0;
    int RewardAmount = 0;

    Shared::Objects::Reward ToReward() const { return {RewardCategory, RewardId, RewardAmount}; }

    int PrimaryKey() const { return Id; }
    static const RecordTable<BingoRewardMaster>& Describe();
};
