#pragma once

#include "engine/audio/sheet/Recording.h"
#include "engine/audio/sheet/Waveform.h"

// Lossy coding for songs, which are decoded while they play. Each decoded sample has the same position as in the
// original.
//
// The data begins with the delay of the coder, in samples. Then come packets of 20 ms, each preceded by its size in
// bytes. These numbers have 16 bits, with the low byte first.
namespace Engine::OpusCodec {

std::vector<std::uint8_t> Encode(const Waveform& waveform, int kilobitsPerSecond);

// Throws when the packets hold fewer than `length` samples.
std::shared_ptr<const Recording> Open(std::span<const std::uint8_t> data, std::int64_t length);

} // namespace Engine::OpusCodec
