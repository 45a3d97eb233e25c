#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// A preset for the options of a live.
struct OptionPresetMaster : MasterBase<int, OptionPresetMaster> {
    int Id = 0;
    std::string Name;
    std::string Description;
    std::string Data; // JSON with the options that the preset changes
    bool IsSelectable = false;
    std::string DataDescription; // JSON with the names and values that the player is shown

    int PrimaryKey() const { return Id; }
    static const RecordTable<OptionPresetMaster>& Describe();
};

// A preset for the assist switches.
struct AssistOptionPresetMaster : MasterBase<int, AssistOptionPresetMaster> {
    int Id = 0;
    std::string Name;
    int StatusCode = 0; // bits: 8 taps, 4 scratches, 2 sliders, 1 speed changes off

    // Client only.
    TextureTask GetTextureAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AssistOptionPresetMaster>& Describe();
};
