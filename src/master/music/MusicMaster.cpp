#include "master/music/MusicMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/RowsBy.h"
#include "master/items/StockMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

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
        {19, "_unused", &MusicMaster::Unused},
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

bool MusicMaster::IsValid(ChartSectionType mixSection) const
{
    if (RowsBy<ChartMaster, &ChartMaster::MusicPrimaryKey>(Id).empty())
        return false;
    return IsLesson() || MusicMixMaster::GetOrDefault({Id, mixSection}) != nullptr;
}

bool MusicMaster::IsValidTermForceShow(bool forceShow) const
{
    return forceShow ? DateTimeHelper::Now() <= EndDate : IsValidTerm();
}

const std::string& MusicMaster::UnitName() const
{
    return SpecialUnitName.empty() ? Unit()->Name : SpecialUnitName;
}

std::string MusicMaster::GetNameOrHiddenString() const
{
    return IsValidTerm() ? Name : "？？？？？？？？";
}

std::string MusicMaster::GetAuthors(std::string_view separator) const
{
    using Orvel::Extensions::Join;

    OrderedMap<std::string, std::vector<std::string>> rolesByName;
    const auto credit = [&](CommonTextType role, const std::string& name) {
        if (!name.empty())
            rolesByName[name].push_back(GetText(role));
    };
    credit(CommonTextType::Lyrist, Lyrist);
    credit(CommonTextType::Composer, Composer);
    credit(CommonTextType::Arranger, Arranger);

    std::vector<std::string> credits;
    for (const auto& [name, roles] : rolesByName)
        credits.push_back(Join(roles, GetText(CommonTextType::MusicAuthorsCombiner))
                          + GetText(CommonTextType::MusicAuthorsSeparator) + name);
    return Join(credits, separator);
}

std::string MusicMaster::MusicFileName() const
{
    return Format("music/music_{0:D7}", Id);
}

std::string MusicMaster::MoviePath() const
{
    return Format("plain/movie/ondemand/music_{0:0000000}.usm", Id);
}

std::string MusicMaster::JacketPathTermUnchecked() const
{
    return Format("music_jacket/music_jacket_{0:0000000}.jpg", Id);
}

std::string MusicMaster::JacketPath(bool forceShow) const
{
    if (IsValidTerm())
        return JacketPathTermUnchecked();
    return IsValidTermForceShow(forceShow) ? HiddenJacketPath : ExpiredJacketPath;
}
