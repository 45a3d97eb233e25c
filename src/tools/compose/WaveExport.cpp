#include "tools/compose/WaveExport.h"

namespace Compose {

std::vector<StereoSample> PlayThrough(const Cue& cue)
{
    const std::int64_t again =
        cue.IsEndless() ? std::min<std::int64_t>(cue.LoopEnd - cue.LoopStart, 4 * SampleRate) : 0;
    std::vector<StereoSample> samples(cue.LoopEnd + again);
    const auto reader = cue.Sound->Open();
    reader->Read(std::span(samples).first(cue.LoopEnd));
    reader->Seek(cue.LoopStart);
    reader->Read(std::span(samples).last(again));
    return samples;
}

Bytes ToWaveFile(std::span<const StereoSample> samples)
{
    constexpr int floatFormat = 3;
    Bytes file;
    const auto addNumber = [&](std::size_t number, int size) {
        for (int index = 0; index < size; ++index)
            file.push_back(static_cast<std::uint8_t>(number >> 8 * index));
    };

    Append(file, AsBytes("RIFF"));
    addNumber(36 + samples.size_bytes(), 4);
    Append(file, AsBytes("WAVEfmt "));
    addNumber(16, 4);
    addNumber(floatFormat, 2);
    addNumber(2, 2);
    addNumber(SampleRate, 4);
    addNumber(SampleRate * sizeof(StereoSample), 4);
    addNumber(sizeof(StereoSample), 2);
    addNumber(32, 2);
    Append(file, AsBytes("data"));
    addNumber(samples.size_bytes(), 4);
    Append(file, {reinterpret_cast<const std::uint8_t*>(samples.data()), samples.size_bytes()});
    return file;
}

} // namespace Compose
