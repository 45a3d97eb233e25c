#include "live/rules/NoteTimeManager.h"

void NoteTimeManager::Add(float tick, float multiplier)
{
    _segments.push_back({tick, multiplier, _segments.back().GetTime(tick)});
}

void NoteTimeManager::Trim()
{
    while (_segments.back().Multiplier != 1)
        _segments.pop_back();
}

float NoteTimeManager::GetTime(float tick) const
{
    for (auto segment = _segments.rbegin(); segment != _segments.rend(); ++segment) {
        if (tick >= segment->Tick)
            return segment->GetTime(tick);
    }
    return 0;
}

float NoteTimeManager::GetLastMinus(float tick) const
{
    for (auto segment = _segments.rbegin(); segment != _segments.rend(); ++segment) {
        if (segment->Tick < tick && segment->Multiplier <= 0)
            return segment->Tick;
    }
    return 0;
}
