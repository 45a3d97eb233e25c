#include "tools/compose/charts/text/GestureWriter.h"

#include "tools/compose/score/Bars.h"

namespace Compose {
namespace {

int KeyOf(std::string_view mark)
{
    if (mark.size() != 1 || mark.front() < '1' || mark.front() > '5')
        throw std::runtime_error(fmt::format("\"{}\" is not a lane from 1 to 5", mark));
    return mark.front() - '0';
}

} // namespace

void GestureWriter::WriteBar(const WrittenSection::Bar& bar, double beat)
{
    At(bar.Place, [&] {
        ForEachMark(bar.Marks, beat, _song.Meter,
                    [&](std::string_view mark, double start, double) { WriteMark(mark, start, bar); });
    });
}

std::vector<Gesture> GestureWriter::Finish()
{
    return std::move(_gestures);
}

void GestureWriter::WriteMark(std::string_view mark, double beat, const WrittenSection::Bar& bar)
{
    using enum Gesture::Control;
    if (mark == ".")
        _isDown = false;
    else if (mark == "-")
        GoOn({}, beat);
    else if (mark == "x")
        Begin(Record, _thumb == Thumb::Left ? LeftRecord : RightRecord, beat, bar);
    else if (mark.starts_with('('))
        WriteFlick(mark, beat, bar);
    else if (TakePrefix(mark, '~'))
        GoOn(KeyOf(mark), beat);
    else if (TakePrefix(mark, '^'))
        Begin(Fader, KeyOf(mark), beat, bar);
    else
        Begin(Key, KeyOf(mark), beat, bar);
}

// If the thumb is on a path, the flick ends this path. Otherwise, the flick is a gesture of its own.
void GestureWriter::WriteFlick(std::string_view mark, double beat, const WrittenSection::Bar& bar)
{
    if (mark.size() != 4 || mark[1] == mark[2])
        throw std::runtime_error(
            fmt::format("\"{}\" is not a flick, which consists of two different lanes, such as (25)", mark));
    const int lane = KeyOf(mark.substr(1, 1));
    if (_isDown && _gestures.back().On == Gesture::Control::Fader)
        GoOn(lane, beat);
    else
        Begin(Gesture::Control::Fader, lane, beat, bar);
    _gestures.back().Flick = KeyOf(mark.substr(2, 1)) - lane;
    _isDown = false;
}

void GestureWriter::Begin(Gesture::Control control, int lane, double beat, const WrittenSection::Bar& bar)
{
    _gestures.push_back(
        {.By = _thumb, .On = control, .Points = {PointAt(beat, lane)}, .Sweep = bar.Sweep, .Place = bar.Place});
    _isDown = true;
    _endsOnDash = false;
}

void GestureWriter::GoOn(std::optional<int> lane, double beat)
{
    if (!_isDown)
        throw std::runtime_error(
            fmt::format("at {}, there is nothing for - or ~ to continue, because this thumb holds nothing",
                        NameOfBeat(_song, beat)));
    Gesture& gesture = _gestures.back();
    if (lane && gesture.On == Gesture::Control::Record)
        throw std::runtime_error("a stopped record cannot be followed by ~, because it has no other lane");
    if (std::exchange(_endsOnDash, !lane))
        gesture.Points.pop_back();
    gesture.Points.push_back(PointAt(beat, lane.value_or(gesture.End().Lane)));
}

// Rounds the beat. So when both thumbs have a stroke at the same moment, both strokes get exactly the same time, even
// if their bars are divided differently.
Gesture::Point GestureWriter::PointAt(double beat, int lane) const
{
    constexpr double stepsInABeat = 1440;
    const double exact = std::round(beat * stepsInABeat) / stepsInABeat;
    return {exact, _song.SecondsAt(exact), lane};
}

} // namespace Compose
