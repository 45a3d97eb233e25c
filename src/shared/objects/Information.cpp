#include "shared/objects/Information.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const EnumTable& DescribeEnum(InformationCategory)
{
    using enum InformationCategory;
    static const EnumTable table{
        {Information, "Information", "注意事項"},
        {Campaign, "Campaign", "活動"},
        {Gacha, "Gacha", "轉蛋"},
        {Bug, "Bug", "異常"},
        {Maintenance, "Maintenance", "維護"},
        {Important, "Important", "重要"},
        {Contents, "Contents", "內容"},
        {Event, "Event", "活動"},
    };
    return table;
}

const RecordTable<Information>& Information::Describe()
{
    static const RecordTable<Information> table{
        "Information",
        {0, "Id", &Information::Id},
        {1, "Category", &Information::Category},
        {2, "Title", &Information::Title},
        {3, "BannerUrl", &Information::BannerUrl},
        {4, "CustomHref", &Information::CustomHref},
        {5, "StartDate", &Information::StartDate},
        {6, "Content", &Information::Content},
        {7, "ContentImageUrl", &Information::ContentImageUrl},
        {8, "TargetMasterId", &Information::TargetMasterId},
        {9, "IsTopic", &Information::IsTopic},
    };
    return table;
}

const RecordTable<FAQ>& FAQ::Describe()
{
    static const RecordTable<FAQ> table{
        "FAQ",
        {0, "Id", &FAQ::Id},
        {1, "UpdateDate", &FAQ::UpdateDate},
        {2, "Category", &FAQ::Category},
        {3, "QuestionTitle", &FAQ::QuestionTitle},
        {4, "Question", &FAQ::Question},
        {5, "AnswerTitle", &FAQ::AnswerTitle},
        {6, "Answer", &FAQ::Answer},
        {7, "IsImportant", &FAQ::IsImportant},
        {8, "RecentAccessCount", &FAQ::RecentAccessCount},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<SupportData>& SupportData::Describe()
{
    static const RecordTable<SupportData> table{
        "SupportData",
        {0, "Topics", &SupportData::Topics},
        {1, "FAQs", &SupportData::FAQs},
    };
    return table;
}

} // namespace Shared::Services
