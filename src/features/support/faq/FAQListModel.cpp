#include "features/support/faq/FAQListModel.h"

#include "core/RecordTable.h"

using Shared::Objects::FAQ;

const EnumTable& DescribeEnum(FAQSortType)
{
    using enum FAQSortType;
    static const EnumTable table{
        {AccessCount, "AccessCount", "點閱順"},
        {UpdateDate, "UpdateDate", "最新順"},
        {Importance, "Importance", "重要度順"},
    };
    return table;
}

const RecordTable<FAQListSaveData>& FAQListSaveData::Describe()
{
    static const RecordTable<FAQListSaveData> table{"FAQListSaveData", {"SortFilterSetting", SortFilterMember}};
    return table;
}

FAQListModel::FAQListModel(std::vector<FAQ> questions)
{
    using Sort = SortItem<FAQ>;
    const auto by = [](FAQSortType type, Sort::KeyGetter keyOf) { return Sort::CreateItem(type, std::move(keyOf)); };
    Initialize(std::move(questions), std::make_shared<FAQListSaveData>(FAQListSaveData::Load()),
               {by(FAQSortType::AccessCount, [](const FAQ& faq) { return std::int64_t{faq.RecentAccessCount}; }),
                by(FAQSortType::UpdateDate, [](const FAQ& faq) { return faq.UpdateDate; }),
                by(FAQSortType::Importance,
                   [](const FAQ& faq) { return std::int64_t{faq.RecentAccessCount + (faq.IsImportant ? 1 : 0)}; })},
               {});
}
