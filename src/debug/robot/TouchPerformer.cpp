#include "debug/robot/Performer.h"

#include "engine/app/Screen.h"
#include "engine/graphics/world/Camera.h"
#include "engine/input/RawInput.h"
#include "engine/scene/Scenes.h"
#include "live/display/LiveLaneView.h"
#include "ui/screen/ScreenUtility.h"

namespace {

class TouchPerformer : public Performer {
public:
    explicit TouchPerformer(Gesture gesture)
        : _gesture(std::move(gesture)), _lane(static_cast<float>(_gesture.Points.front().Lane))
    {
    }

    ~TouchPerformer() override { RawInput::FingerUp(_finger, Pixel()); }

    bool Act(Moment now) override
    {
        if (_nextPoint == _gesture.Points.size())
            return false;

        if (!std::exchange(_hasLanded, true)) {
            RawInput::FingerDown(_finger, Pixel());
            _nextPoint = _gesture.NeedsRunUp() ? 0 : 1;
            return true;
        }

        const Gesture::Point& point = _gesture.Points[_nextPoint];
        const bool isDue = now.HasReached(point.Time) || _nextPoint == 0;
        if (_gesture.IsScratch())
            _stroke = StrokeInches * ScreenUtility::DPI();
        else if (isDue && point.Direction != 0)
            _lane += std::copysign(FlickLanesPerSecond * now.FrameSeconds, static_cast<float>(point.Direction));
        else
            _lane = _gesture.LaneAt(now.Time);
        RawInput::FingerMove(_finger, Pixel());
        _nextPoint += isDue;
        return true;
    }

private:
    static constexpr float StrokeInches = 0.4f;
    static constexpr float FlickLanesPerSecond = 30;

    // The finger's place in screen pixels. Like a player, the robot touches a key or the slider where it is drawn. It
    // does not know where the rules for touches expect the finger.
    Vector2 Pixel() const
    {
        if (!_lanes)
            return {};
        const float lane = _lane + _gesture.Aim.x;
        const Vector3 point = _gesture.IsSlide() ? _lanes->PointOfSlider(lane) : _lanes->PointOfKey(lane);
        return Camera::All().front()->ToScreen(point) + Vector2{0, _gesture.Aim.y * Screen::Size().y + _stroke};
    }

    // The id of the next finger. The ids begin so high that they never meet those of fingers on a real touch screen.
    static inline std::int64_t _nextFinger = 1'000'000;

    Ref<LiveLaneView> _lanes = FindFirst<LiveLaneView>();
    Gesture _gesture;
    std::int64_t _finger = _nextFinger++;
    float _lane;
    float _stroke = 0;
    bool _hasLanded = false;
    std::size_t _nextPoint = 0;
};

} // namespace

std::unique_ptr<Performer> Performer::ByTouch(Gesture gesture)
{
    return std::make_unique<TouchPerformer>(std::move(gesture));
}
