#pragma once

#include "framework/savedata/SaveData.h"

// Which notes the game plays for the player.
struct AssistOption : Orvel::SaveData::SaveData<AssistOption> {
    bool Tap = false;
    bool Scratch = false;
    bool Slider = false;
    // The chart's changes of scroll speed are ignored.
    bool DisableSoflan = false;

    // Read at its first use.
    static AssistOption& Current();

    // The four switches as bits, the first one highest.
    int StatusCode() const { return Tap << 3 | Scratch << 2 | Slider << 1 | int(DisableSoflan); }

    static const RecordTable<AssistOption>& Describe();
};
