#pragma once

#include "engine/audio/sheet/Recording.h"
#include "engine/audio/sheet/Waveform.h"

// Lossy coding for songs, decoded while they play. A sample comes out at the very place where it went in.
//
// The data is the coder's delay in samples, then packets of 20 ms, each behind its size; all as 16 bits, low byte
// first.
namespace Engine::OpusCodec {

std::vector<std::uint8_t> Encode(const Waveform& waveform, int kilobitsPerSecond);

// Throws when the packets do not add up to `length` samples.
std::shared_ptr<const Recording> Open(std::span<const std::uint8_t> data, std::int64_t length);

} // namespace Engine::OpusCodec
