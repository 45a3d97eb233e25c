#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// A set of live options.
struct OptionPresetMaster : MasterBase<int, OptionPresetMaster> {
    int Id = 0;
    std::string Name;
    std::string Description;
    std::string Data; // JSON, laid over the player's options
    bool IsSelectable = false;
    std::string DataDescription; // JSON: names and values to show

    int PrimaryKey() const { return Id; }
    static const RecordTable<OptionPresetMaster>& Describe();
};

// A set of assist switches.
struct AssistOptionPresetMaster : MasterBase<int, AssistOptionPresetMaster> {
    int Id = 0;
    std::string Name;
    int StatusCode = 0; // bits: 8 taps, 4 scratches, 2 sliders, 1 speed changes off

    // Client only.
    TextureTask GetTextureAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AssistOptionPresetMaster>& Describe();
};
