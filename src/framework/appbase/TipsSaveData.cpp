#include "framework/appbase/TipsSaveData.h"

#include "core/Log.h"
#include "core/RecordTable.h"

#include <algorithm>

TipsSaveData& TipsSaveData::Instance()
{
    static TipsSaveData instance = [] {
        try {
            return Load();
        } catch (const Orvel::SaveData::SaveDataSerializeException& error) {
            LOG_ERROR("The list of tips that were shown is unreadable and starts anew: {}", error.what());
            return TipsSaveData();
        }
    }();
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
