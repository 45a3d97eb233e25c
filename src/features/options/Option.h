#pragma once

#include "framework/savedata/SaveData.h"

#include <vector>

// The player's settings.
struct Option : Orvel::SaveData::SaveData<Option> {
    // From 0 to 1, by sound category.
    std::vector<float> Volumes = std::vector<float>(9, 0.7f);

    // Loaded at the first call.
    static Option& Current();

    static const RecordTable<Option>& Describe();
};
