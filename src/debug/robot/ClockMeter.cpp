#include "debug/robot/ClockMeter.h"

#include "debug/robot/Percentile.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "framework/appbase/Option.h"
#include "live/notes/NoteManager.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"

ClockMeter::ClockMeter(Ref<SoundManager> music, Ref<NoteManager> notes) : _music(music), _notes(notes)
{
    _music->OnChangingMusic.Subscribe(this, [this](int) { _isInTransition = true; });
    _music->OnChangedMusic.Subscribe(this, [this](int section) {
        _section = section;
        _isInTransition = false;
        _start.reset();
    });
    Frame::Hook(FrameStep::Late, this, [this] { Measure(); });
}

void ClockMeter::Measure()
{
    // In seconds. SongEar begins to listen this long after the start of the music. Earlier, it would still hear the
    // sound from before the start.
    constexpr double ListensAfter = 0.1;
    constexpr double ListensEvery = 0.25;

    if (!_music || _music->Time <= 0 || _music->IsPaused() || _music->IsRewinding() || _music->RemainingTime() < 0.5f) {
        _start = _last = std::nullopt;
        return;
    }
    const double clock = _music->Time;
    if (const auto last = std::exchange(_last, clock)) {
        _stepsBack += clock < *last;
        if (!_isInTransition)
            _offTheFrameMs.push_back(1000 * std::abs(clock - *last - Clock::RealDelta()));
    }
    if (_isInTransition)
        return;

    if (!_start) {
        _start = clock;
        _lastListening = 0;
        ++_starts;
    }
    if (clock - *_start > ListensAfter && clock - _lastListening > ListensEvery) {
        _lastListening = clock;
        const LiveSection& section = _notes->Timeline().Sections()[_section];
        _ear.Listen(section, clock - section.Correction + Option::Current().Latency * 0.001);
    }
}

std::string ClockMeter::Report() const
{
    const std::vector<double> offTheSoundMs = _ear.ErrorsMs();
    return fmt::format("clock ms off the frame p99 {:.2f} worst {:.1f}, off the sound p99 {:.2f} worst {:.1f} in {} "
                       "places, {} starts; {} steps back",
                       Percentile(_offTheFrameMs, 99), Percentile(_offTheFrameMs, 100), Percentile(offTheSoundMs, 99),
                       Percentile(offTheSoundMs, 100), offTheSoundMs.size(), _starts, _stepsBack);
}
