#include "framework/appbase/TipsSaveData.h"

#include "core/RecordTable.h"

#include <algorithm>

TipsSaveData& TipsSaveData::Instance()
{
    static TipsSaveData instance = Load();
    return instance;
}

bool TipsSaveData::IsDisplayed(std::string_view sceneName) const
{
    return std::ranges::find(_displayedScenes, sceneName) != _displayedScenes.end();
}

void TipsSaveData::SetDisplayed(std::string sceneName)
{
    _displayedScenes.push_back(std::move(sceneName));
    Save();
}

const RecordTable<TipsSaveData>& TipsSaveData::Describe()
{
    static const RecordTable<TipsSaveData> table{"TipsSaveData", {"_displayedScenes", &TipsSaveData::_displayedScenes}};
    return table;
}
