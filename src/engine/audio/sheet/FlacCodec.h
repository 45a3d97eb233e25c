#pragma once

#include "engine/audio/sheet/Recording.h"
#include "engine/audio/sheet/Waveform.h"

// Lossless coding with 16 bits per sample, for short sounds that must start without a delay.
namespace Engine::FlacCodec {

std::vector<std::uint8_t> Encode(const Waveform& waveform);

// Decodes the whole sound at once. Throws when the data is damaged or not in the mixer's format.
std::shared_ptr<const Recording> Decode(std::span<const std::uint8_t> data);

} // namespace Engine::FlacCodec
