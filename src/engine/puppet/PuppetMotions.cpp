#include "engine/puppet/PuppetMotions.h"

#include "engine/puppet/PuppetGraphs.h"

#include <algorithm>
#include <cmath>

namespace Engine {

bool PuppetMotions::Play(const PuppetData::Motion& motion, PuppetMotionOptions options)
{
    for (Playing& playing : _playing) {
        if (playing.isLeaving || playing.options.layer != options.layer)
            continue;
        if (options.priority < PuppetMotionOptions::Force && options.priority <= playing.options.priority)
            return false;
        playing.isLeaving = true;
    }
    _playing.push_back({&motion, std::move(options)});
    return true;
}

const PuppetData::Motion* PuppetMotions::Current(int layer) const
{
    const auto current = std::ranges::find_if(
        _playing, [layer](const Playing& playing) { return !playing.isLeaving && playing.options.layer == layer; });
    return current == _playing.end() ? nullptr : current->motion;
}

std::vector<std::function<void()>> PuppetMotions::Advance(float seconds)
{
    std::vector<std::function<void()>> endings;
    for (Playing& playing : _playing) {
        playing.weight = Clamp01(playing.weight + (playing.isLeaving ? -seconds : seconds) / FadeSeconds);
        playing.time += seconds * playing.options.speed;
        if (playing.motion->loops) {
            playing.time = std::fmod(playing.time, playing.motion->seconds);
        } else if (!playing.isLeaving && playing.time >= playing.motion->seconds) {
            playing.isLeaving = true;
            if (playing.options.onEnd)
                endings.push_back(std::move(playing.options.onEnd));
        }
    }
    std::erase_if(_playing, [](const Playing& playing) { return playing.isLeaving && playing.weight <= 0; });
    return endings;
}

void PuppetMotions::AddTo(std::span<float> values) const
{
    for (const Playing& playing : _playing) {
        for (const PuppetData::Graph& curve : playing.motion->curves)
            values[curve.value] += Softened(playing.weight) * Sample(curve, playing.time);
    }
}

} // namespace Engine
