#pragma once

#include "framework/appbase/ProcessMissionSaveData.h"

// The player's assists, such as notes that the game plays by itself.
struct AssistOption : ProcessMissionSaveData<AssistOption> {
    bool Tap = false;
    bool Scratch = false;
    bool Slider = false;
    // The chart's changes of scroll speed are ignored.
    bool DisableSoflan = false;

    // The assists in use. They are loaded when first needed. If the stored record cannot be read, all assists are off.
    static AssistOption& Current();
    // Drops the changes to Current() that have not been saved.
    static void Discard();

    // The four switches as one number, which is also the form in which presets and the server store them.
    int StatusCode() const { return Tap << 3 | Scratch << 2 | Slider << 1 | int(DisableSoflan); }
    void SetStatusCode(int code);
    void SetOffAll() { SetStatusCode(0); }
    bool IsAnyOn() const { return StatusCode() != 0; }

    static std::vector<MissionTargetAttribute<AssistOption>> MissionTargets();
    static const RecordTable<AssistOption>& Describe();
};
