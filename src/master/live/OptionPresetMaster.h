#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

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

struct AssistOptionPresetMaster : MasterBase<int, AssistOptionPresetMaster> {
    int Id = 0;
    std::string Name;
    // bits: 8, 4 and 2 switch on the assists for taps, scratches and sliders; 1 switches speed changes off
    int StatusCode = 0;

    // Only the client has this function.
    TextureTask GetTextureAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AssistOptionPresetMaster>& Describe();
};
