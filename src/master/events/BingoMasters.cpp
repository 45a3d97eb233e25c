#include "master/events/BingoMasters.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<BingoCardMaster> bingoCardRegistration;
static const MasterRegistration<BingoRewardMaster> bingoRewardRegistration;

const RecordTable<BingoCardMaster>& BingoCardMaster::Describe()
{
    static const RecordTable<BingoCardMaster> table{
        "BingoCardMaster",
        {0, "MinCardNumber", &BingoCardMaster::MinCardNumber},
        {1, "LotNumberNeedPoint", &BingoCardMaster::LotNumberNeedPoint},
        {2, "RewardPhaseId", &BingoCardMaster::RewardPhaseId},
        {3, "CardImageIDs", &BingoCardMaster::CardImageIDs},
    };
    return table;
}

const EnumTable& DescribeEnum(BingoRewardCategory)
{
    using enum BingoRewardCategory;
    static const EnumTable table{
        {Bingo, "Bingo", "BINGO"},
        {Hit, "Hit", "NUMBER HIT"},
        {Complete, "Complete", "COMPLETE"},
    };
    return table;
}

const RecordTable<BingoRewardMaster>& BingoRewardMaster::Describe()
{
    static const RecordTable<BingoRewardMaster> table{
        "BingoRewardMaster",
        {0, "Id", &BingoRewardMaster::Id},
        {1, "RewardPhaseId", &BingoRewardMaster::RewardPhaseId},
        {2, "Category", &BingoRewardMaster::Category},
        {3, "MaxAmount", &BingoRewardMaster::MaxAmount},
        {4, "RewardCategory", &BingoRewardMaster::RewardCategory},
        {5, "RewardId", &BingoRewardMaster::RewardId},
        {6, "RewardAmount", &BingoRewardMaster::RewardAmount},
    };
    return table;
}

std::optional<std::string> BingoCardMaster::GetTexturePath(int cardNumber) const
{
    if (CardImageIDs.empty() || cardNumber < MinCardNumber)
        return std::nullopt;
    const int imageId = CardImageIDs[(cardNumber - MinCardNumber) % CardImageIDs.size()];
    return Format("ondemand/event/bingo/bingo_card_base_{0}.png", imageId);
}
