#include "debug/robot/Robot.h"

#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/scene/Scenes.h"
#include "framework/scene/SceneManager.h"
#include "live/notes/NoteManager.h"
#include "live/sound/SoundManager.h"

Robot::Robot(Style style) : _style(style)
{
    SceneManager::OnOpened.Add(this, [this] { LookForLive(); });
    Frame::Hook(FrameStep::Collect, this, [this] { Act(); });
    LookForLive();
}

bool Robot::IsPlaying() const
{
    return _music && _music->IsPlaying();
}

void Robot::LookForLive()
{
    _music = FindFirst<SoundManager>();
    _notes = FindFirst<NoteManager>();
    if (!_notes)
        return;
    _notes->OnCuesBuilt.Add(this, [this] { ReadChart(); });
    ReadChart();
}

void Robot::ReadChart()
{
    _underWay.clear();
    _coming = Gesture::ReadAll(*_notes);
    if (_style.IsHuman)
        BlurAims();
}

void Robot::BlurAims()
{
    constexpr float Seconds = 0.03f;
    constexpr Vector2 LanesAndHeight{0.33f, 0.04f};
    Random random(_coming.size());
    for (Gesture& gesture : _coming) {
        const float late = random.Float(-Seconds, Seconds);
        for (Gesture::Point& point : gesture.Points)
            point.Time += late;
        gesture.Aim = {random.Float(-1, 1) * LanesAndHeight.x, random.Float(-1, 1) * LanesAndHeight.y};
    }
    std::ranges::stable_sort(_coming, {}, [](const Gesture& gesture) { return gesture.Points.front().Time; });
}

void Robot::Act()
{
    if (!IsPlaying() || _music->IsRewinding())
        return _underWay.clear();

    const float frameSeconds = 1.0f / static_cast<float>(Clock::TargetRate());
    const Moment now{_music->Time + frameSeconds - static_cast<float>(_style.LateMs) * 0.001f, frameSeconds};
    // Finished gestures release their keys before new gestures begin, because a new gesture may need the same keys.
    std::erase_if(_underWay, [now](const auto& performer) { return !performer->Act(now); });

    for (auto gesture = _coming.begin();
         gesture != _coming.end() && now.HasReached(gesture->Points.front().Time - frameSeconds);) {
        if (!gesture->NeedsRunUp() && !now.HasReached(gesture->Points.front().Time)) {
            ++gesture;
            continue;
        }
        _underWay.push_back(_style.Hands == Hands::Keys ? Performer::ByKeys(*gesture, _heldKeys)
                                                        : Performer::ByTouch(*gesture));
        _underWay.back()->Act(now);
        gesture = _coming.erase(gesture);
    }
    _mostThumbs = std::max(_mostThumbs, _underWay.size());
}
