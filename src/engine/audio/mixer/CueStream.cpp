#include "engine/audio/mixer/CueStream.h"

#include <algorithm>
#include <limits>

namespace Engine {

CueStream::CueStream(const Cue& cue, std::int64_t start, bool loops)
    : _recording(cue.Sound),
      _reader(_recording->Open()),
      _loops((loops || cue.IsEndless()) && cue.LoopStart < cue.LoopEnd),
      _loopStart(cue.LoopStart),
      _loopEnd(cue.LoopEnd),
      _position(start)
{
    if (_loops && _position >= _loopEnd)
        _position = _loopStart + (_position - _loopStart) % (_loopEnd - _loopStart);
    _reader->Seek(std::max<std::int64_t>(_position, 0));
}

void CueStream::Read(std::span<StereoSample> samples)
{
    if (_position < 0) {
        const auto silence = samples.first(std::min(samples.size(), static_cast<std::size_t>(-_position)));
        std::ranges::fill(silence, StereoSample());
        _position += std::ssize(silence);
        samples = samples.subspan(silence.size());
    }
    while (_loops && std::ssize(samples) >= _loopEnd - _position) {
        const auto untilLoopEnd = static_cast<std::size_t>(_loopEnd - _position);
        _reader->Read(samples.first(untilLoopEnd));
        samples = samples.subspan(untilLoopEnd);
        _position = _loopStart;
        _reader->Seek(_position);
    }
    _reader->Read(samples);
    _position += std::ssize(samples);
}

std::int64_t CueStream::End() const
{
    return _loops ? std::numeric_limits<std::int64_t>::max() : _recording->Length();
}

} // namespace Engine
