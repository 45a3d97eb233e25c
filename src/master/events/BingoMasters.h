#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"
#include "shared/objects/Reward.h"

// The rules for a range of bingo cards. The range begins with the card number MinCardNumber, and ends before the
// MinCardNumber of the next row. Rows are in ascending order.
struct BingoCardMaster : MasterBase<int, BingoCardMaster> {
    int MinCardNumber = 0;
    int LotNumberNeedPoint = 0; // the event points that it costs to draw one ball
    int RewardPhaseId = 0;
    std::vector<int> CardImageIDs; // the pictures of the cards, which are used in turn

    // The path of the card's picture. Empty when the row has no pictures, or when cardNumber is below MinCardNumber.
    std::optional<std::string> GetTexturePath(int cardNumber) const;
    // Only the client has this function. The task returns null when GetTexturePath() returns nothing.
    TextureTask GetTextureAsync(int cardNumber) const;

    int PrimaryKey() const { return MinCardNumber; }
    static const RecordTable<BingoCardMaster>& Describe();
};

enum class BingoRewardCategory { Bingo, Hit, Complete };
const EnumTable& DescribeEnum(BingoRewardCategory);

// A reward that a bingo card can bring for an opened cell (Hit), a complete line (Bingo) or the whole card (Complete).
// Each card brings it at most MaxAmount times.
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
