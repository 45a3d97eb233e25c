#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"

// A few moving bars on the cover of a song, which say that its preview is playing.
class PlayingAnimationIcon : public Component {
    // Returns a value between 0 and 1 that changes smoothly with time. It is random at each whole number, and
    // interpolated in between.
    static float Noise(double time, int seed)
    {
        const auto valueAt = [seed](std::uint64_t step) { return Random(step * 1000 + seed).Float(); };
        const auto step = static_cast<std::uint64_t>(time);
        const auto along = static_cast<float>(time - static_cast<double>(step));
        return std::lerp(valueAt(step), valueAt(step + 1), along * along * (3 - 2 * along));
    }

    // Changes the scale of the bars, because a new height would make the whole cell compute its layout again.
    void Update() override
    {
        for (int bar = 0; bar < _lines.Count(); ++bar)
            _lines[bar]->SetScale({1, 0.15f + 0.85f * Noise(Clock::Time() * _frequencyRate, bar), 1});
    }

    Wired<Rect[]> _lines{this, "_lines"};
    Setting<float> _frequencyRate{this, "_frequencyRate", 10};
};

REGISTER_COMPONENT(PlayingAnimationIcon);
