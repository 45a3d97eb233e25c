#include "debug/robot/Performer.h"

#include "engine/input/RawInput.h"
#include "live/input/KeyboardFingers.h"

namespace {

// Plays a gesture with the keyboard. It holds one key at a time.
class KeyPerformer : public Performer {
public:
    KeyPerformer(Gesture gesture, std::set<Key>& heldKeys) : _gesture(std::move(gesture)), _heldKeys(heldKeys) {}
    ~KeyPerformer() override { Release(); }

    bool Act(Moment now) override
    {
        if (_isOver)
            return false;
        if (_gesture.IsSlide())
            Steer(now);
        else if (!std::exchange(_hasBegun, true))
            Press(KeyboardFingers::LaneKeys, _gesture.Points.front().Lane);
        _isOver = now.HasReached(_gesture.Points.back().Time);
        return true;
    }

private:
    // In seconds. A slider key moves the slider so fast that the game takes every press for a flick. If the left key
    // were pressed shortly before a flick to the left, the press would count as that flick, and come too early. So the
    // robot does not press the key within this time before the flick. The same applies to the right.
    static constexpr float LeastSecondsBeforeFlick = 0.24f;

    void Steer(Moment now)
    {
        if (_nextPoint == _gesture.Points.size())
            return;
        const Gesture::Point& point = _gesture.Points[_nextPoint];
        if (point.Direction != 0 && !_hasFlicked && now.HasReached(point.Time - now.FrameSeconds)) {
            _hasFlicked = true;
            return Push(point.Direction);
        }
        if (!now.HasReached(point.Time))
            return;

        _hasFlicked = false;
        if (++_nextPoint == _gesture.Points.size())
            return;
        const Gesture::Point& next = _gesture.Points[_nextPoint];
        const int way = next.Lane - point.Lane;
        if (way == 0)
            Release();
        else if (way * _direction <= 0 && (way * next.Direction <= 0 || next.Time - now.Time > LeastSecondsBeforeFlick))
            Push(way);
    }

    void Push(int way)
    {
        Press(KeyboardFingers::SliderKeys, way > 0 ? 1 : -1);
        _direction = way;
    }

    // Presses a key that stands for `value`, which is a lane or a direction. Keys that are already held are left out.
    // The key that this gesture held before is only released afterwards, because otherwise the slider would be let
    // go for a moment.
    void Press(std::span<const KeyboardFingers::Binding> bindings, int value)
    {
        const auto binding = std::ranges::find_if(bindings, [&](KeyboardFingers::Binding candidate) {
            return candidate.Value == value && !_heldKeys.contains(candidate.Place);
        });
        if (binding == bindings.end())
            return;
        RawInput::KeyDown({binding->Place});
        Release();
        _heldKeys.insert(_key = binding->Place);
    }

    void Release()
    {
        if (_heldKeys.erase(_key) > 0)
            RawInput::KeyUp(_key);
        _key = Key::None;
        _direction = 0;
    }

    Gesture _gesture;
    std::set<Key>& _heldKeys;
    Key _key = Key::None;
    int _direction = 0;
    std::size_t _nextPoint = 0;
    bool _hasBegun = false;
    bool _hasFlicked = false;
    bool _isOver = false;
};

} // namespace

std::unique_ptr<Performer> Performer::ByKeys(Gesture gesture, std::set<Key>& heldKeys)
{
    return std::make_unique<KeyPerformer>(std::move(gesture), heldKeys);
}
