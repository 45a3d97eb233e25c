#pragma once

#include "shared/objects/Information.h"
#include "ui/sorting/SortFilterModel.h"

enum class FAQSortType { AccessCount, UpdateDate, Importance };
const EnumTable& DescribeEnum(FAQSortType);

// How the player wants the questions of a category sorted.
class FAQListSaveData : public SortFilterSaveData<FAQListSaveData> {
public:
    static const RecordTable<FAQListSaveData>& Describe();
};

// The questions of one category.
class FAQListModel : public SortFilterModel<Shared::Objects::FAQ> {
public:
    explicit FAQListModel(std::vector<Shared::Objects::FAQ> questions);
};
