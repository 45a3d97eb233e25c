#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"

// A few bars that dance, on the cover of the song that is being heard.
class PlayingAnimationIcon : public Component {
    // Wanders smoothly between 0 and 1, through a chance value at every whole time.
    static float Noise(double time, int seed)
    {
        const auto valueAt = [seed](std::uint64_t step) { return Random(step * 1000 + seed).Float(); };
        const auto step = static_cast<std::uint64_t>(time);
        const auto along = static_cast<float>(time - static_cast<double>(step));
        return std::lerp(valueAt(step), valueAt(step + 1), along * along * (3 - 2 * along));
    }

    // By scale, for a new height would have the whole cell laid out again.
    void Update() override
    {
        for (int bar = 0; bar < _lines.Count(); ++bar)
            _lines[bar]->SetScale({1, 0.15f + 0.85f * Noise(Clock::Time() * _frequencyRate, bar), 1});
    }

    Wired<Rect[]> _lines{this, "_lines"};
    Setting<float> _frequencyRate{this, "_frequencyRate", 10};
};

REGISTER_COMPONENT(PlayingAnimationIcon);
