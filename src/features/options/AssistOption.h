#pragma once

#include "framework/appbase/ProcessMissionSaveData.h"

// Which notes the game plays for the player.
struct AssistOption : ProcessMissionSaveData<AssistOption> {
    bool Tap = false;
    bool Scratch = false;
    bool Slider = false;
    // The chart's changes of scroll speed are ignored.
    bool DisableSoflan = false;

    // Read at its first use. An entry that cannot be read counts as all off.
    static AssistOption& Current();
    // Current goes back to what is stored.
    static void Discard();

    // The four switches as bits, the first one highest.
    int StatusCode() const { return Tap << 3 | Scratch << 2 | Slider << 1 | int(DisableSoflan); }
    void SetStatusCode(int code);
    void SetOffAll() { SetStatusCode(0); }
    bool IsAnyOn() const { return StatusCode() != 0; }

    static std::vector<MissionTargetAttribute<AssistOption>> MissionTargets();
    static const RecordTable<AssistOption>& Describe();
};
