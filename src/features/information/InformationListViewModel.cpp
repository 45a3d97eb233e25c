#include "features/information/InformationListViewModel.h"

#include "core/Enum.h"

using Shared::Objects::Information;
using Shared::Objects::InformationCategory;

const EnumTable& DescribeEnum(InformationListMode)
{
    using enum InformationListMode;
    static const EnumTable table{
        {Information, "Information", "注意事項"},
        {Bug, "Bug", "異常"},
        {Contents, "Contents", "內容一覽"},
    };
    return table;
}

namespace {

InformationListMode TabOf(InformationCategory category)
{
    switch (category) {
    case InformationCategory::Bug:
        return InformationListMode::Bug;
    case InformationCategory::Contents:
        return InformationListMode::Contents;
    default:
        return InformationListMode::Information;
    }
}

} // namespace

std::vector<Information> InformationListViewModel::GetFilteredInformation(InformationListMode mode) const
{
    std::vector<Information> shown;
    std::ranges::copy_if(_model, std::back_inserter(shown),
                         [mode](const Information& notice) { return TabOf(notice.Category) == mode; });
    return shown;
}
