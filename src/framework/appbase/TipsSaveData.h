#pragma once

#include "framework/savedata/SaveData.h"

#include <string>
#include <vector>

// Remembers the screens whose tips have been shown.
class TipsSaveData : public Orvel::SaveData::SaveData<TipsSaveData> {
public:
    // Loaded at the first call. When the stored record cannot be read, it counts as empty, and the next save replaces
    // it.
    static TipsSaveData& Instance();

    bool IsDisplayed(std::string_view sceneName) const;
    // Saves at once.
    void SetDisplayed(std::string sceneName);

    static const RecordTable<TipsSaveData>& Describe();

private:
    std::vector<std::string> _displayedScenes;
};
