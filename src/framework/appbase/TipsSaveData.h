#pragma once

#include "framework/savedata/SaveData.h"

#include <string>
#include <vector>

// Remembers the screens whose tips have been shown.
class TipsSaveData : public Orvel::SaveData::SaveData<TipsSaveData> {
public:
    // Read at its first use. An entry that cannot be read counts as empty, and is replaced by the next save.
    static TipsSaveData& Instance();

    bool IsDisplayed(std::string_view sceneName) const;
    // Saves at once.
    void SetDisplayed(std::string sceneName);

    static const RecordTable<TipsSaveData>& Describe();

private:
    std::vector<std::string> _displayedScenes;
};
