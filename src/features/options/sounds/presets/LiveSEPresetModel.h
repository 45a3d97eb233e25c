#pragma once

#include "features/options/sounds/LiveSEModel.h"

struct LiveSEPresetModel {
    using Pointer = std::shared_ptr<LiveSEPresetModel>;

    explicit LiveSEPresetModel(Shared::Objects::LiveSE preset) { UpdatePreset(std::move(preset)); }

    // Slots for which the preset has no sound get their default sound.
    void UpdatePreset(Shared::Objects::LiveSE preset)
    {
        Preset = std::move(preset);
        SEModels = LiveSEModel::SlotsOf(Preset.LiveSEIds);
        Preset.LiveSEIds = LiveSEModel::IdsOf(SEModels);
    }

    // The preset as the server has last accepted it, except that slots have their default sound if they are empty or
    // their sound is not in the tables.
    Shared::Objects::LiveSE Preset;
    std::vector<LiveSEModel::Pointer> SEModels;
};
