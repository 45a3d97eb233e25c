#pragma once

#include "engine/audio/sheet/Recording.h"
#include "engine/audio/sheet/Waveform.h"

// Lossless coding at 16 bits, for short sounds that must answer at once.
namespace Engine::FlacCodec {

std::vector<std::uint8_t> Encode(const Waveform& waveform);

// Decodes everything now. Throws when the data is damaged or not in the mixer's format.
std::shared_ptr<const Recording> Decode(std::span<const std::uint8_t> data);

} // namespace Engine::FlacCodec
