#include "master/music/MusicMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/quests/QuestMaster.h"

static const MasterRegistration<MusicMaster> musicRegistration;
static const MasterRegistration<TutorialMusicMaster> tutorialMusicRegistration;

const EnumTable& DescribeEnum(MusicCategory)
{
    using enum MusicCategory;
    static const EnumTable table{
        {None, "None", "無"},   {Original, "Original", "原創"},         {Cover, "Cover", "Cover"},
        {Game, "Game", "遊戲"}, {Instrumental, "Instrumental", "配樂"}, {Collabo, "Collabo", "原曲"},
    };
    return table;
}

const RecordTable<MusicMaster>& MusicMaster::Describe()
{
    static const RecordTable<MusicMaster> table{
        "MusicMaster",
        {0, "Id", &MusicMaster::Id},
        {1, "Name", &MusicMaster::Name},
        {2, "ReadName", &MusicMaster::ReadName},
        {3, "Lyrist", &MusicMaster::Lyrist},
        {4, "Composer", &MusicMaster::Composer},
        {5, "Arranger", &MusicMaster::Arranger},
        {6, "SpecialUnitName", &MusicMaster::SpecialUnitName},
        {7, "Category", &MusicMaster::Category},
        {8, "UnitPrimaryKey", &MusicMaster::UnitPrimaryKey, "UnitMaster"},
        {9, "DefaultOrder", &MusicMaster::DefaultOrder},
        {10, "MusicBpm", &MusicMaster::MusicBpm},
        {11, "OpenKey", &MusicMaster::OpenKey},
        {12, "SectionTrend", &MusicMaster::SectionTrend},
        {13, "StartDate", &MusicMaster::StartDate},
        {14, "EndDate", &MusicMaster::EndDate},
        {15, "HasMovie", &MusicMaster::HasMovie},
        {16, "PurchaseBonusesPrimaryKey", &MusicMaster::PurchaseBonusesPrimaryKey, "RewardMaster"},
        {17, "IsHidden", &MusicMaster::IsHidden},
        {18, "ExcludeChallenge", &MusicMaster::ExcludeChallenge},
        {20, "CanFairUse", &MusicMaster::CanFairUse},
    };
    return table;
}

const UnitMaster* MusicMaster::Unit() const
{
    return Follow<UnitMaster>(UnitPrimaryKey);
}

std::vector<const RewardMaster*> MusicMaster::PurchaseBonuses() const
{
    return Follow<RewardMaster>(PurchaseBonusesPrimaryKey);
}

const RecordTable<TutorialMusicMaster>& TutorialMusicMaster::Describe()
{
    static const RecordTable<TutorialMusicMaster> table{
        "TutorialMusicMaster",
        {0, "Id", &TutorialMusicMaster::Id},
        {1, "Order", &TutorialMusicMaster::Order},
        {2, "StartDate", &TutorialMusicMaster::StartDate},
        {3, "EndDate", &TutorialMusicMaster::EndDate},
    };
    return table;
}

bool MusicCategoryExtensions::CanPurchase(MusicCategory category)
{
    return GetPurchaseStockId(category) != 0;
}

bool MusicCategoryExtensions::CanPresent(MusicCategory category)
{
    return GetPresentStockId(category) != 0;
}

int MusicCategoryExtensions::GetPurchaseStockId(MusicCategory category)
{
    switch (category) {
    case MusicCategory::Cover:
        return StockMaster::CoverOwnMusicMedalId;
    case MusicCategory::Game:
    case MusicCategory::Instrumental:
        return StockMaster::InstOwnMusicMedalId;
    case MusicCategory::Collabo:
        return StockMaster::CollaboOwnMusicMedalId;
    default:
        return 0;
    }
}

int MusicCategoryExtensions::GetPresentStockId(MusicCategory category)
{
    switch (category) {
    case MusicCategory::Cover:
        return StockMaster::CoverMusicMedalId;
    case MusicCategory::Game:
    case MusicCategory::Instrumental:
        return StockMaster::InstMusicMedalId;
    default:
        return 0;
    }
}

bool MusicMaster::HasUnlockInfo() const
{
    const auto givesThis = [this](const std::vector<const RewardMaster*>& rewards) {
        return std::ranges::any_of(rewards, [this](const RewardMaster* reward) {
            return reward->Category == RewardCategory::Music && reward->RewardId == Id;
        });
    };
    return EpisodeMaster::Any([&](const EpisodeMaster* episode) {
               return episode->Category == EpisodeCategory::Unit && givesThis(episode->Rewards());
           })
           || QuestBlockMaster::Any([&](const QuestBlockMaster* block) {
                  return block->Map()->IsValidTerm() && givesThis(block->FirstRewards());
              });
}
