#include "features/music/select/IMusicSelectModel.h"

#include "master/music/ChartMaster.h"

ChartItem IMusicSelectModel::FindSibling(const std::vector<ChartItem>& items, const ChartItem& chart,
                                         ChartDifficulty difficulty)
{
    if (!chart)
        return nullptr;
    const auto sibling = std::ranges::find_if(items, [&](const ChartItem& item) {
        return item->Master->MusicPrimaryKey == chart->Master->MusicPrimaryKey
               && item->Master->Difficulty == difficulty;
    });
    return sibling == items.end() ? nullptr : *sibling;
}
