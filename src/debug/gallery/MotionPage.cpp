#include "engine/canvas/Rect.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Paths.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/widgets/Button.h"

// The gallery page for easing functions, clips and a timeline. Its button plays all of them again.
class MotionPage : public Component {
protected:
    void OnStart() override
    {
        _again->OnClick.Add(this, [this] { PlayAll(); });
        PlayAll();
    }

private:
    static constexpr float Seconds = 1.2f;
    static constexpr float LaneMargin = 16;

    void PlayAll()
    {
        _tweens.SkipToEnd();
        Sequence all;
        for (const Ref<Rect>& runner : _runners) {
            // The runners stop well before the end of their lane, because some easing functions overshoot the goal. The
            // name of a runner's node is the name of its easing function.
            const float goal = runner->ParentRect()->Width() * 0.66f;
            runner->SetX(LaneMargin);
            all.Join(Animated::X(runner), goal, Seconds, {.ease = ParsedSetting<Ease>(runner->GetNode()->Name())});
        }
        all.Join(Shake(Animated::LocalPosition(_shake), {{16, 8, 0}, Seconds}));
        all.Join(Jump(Animated::LocalPosition(_jump), _jump->LocalPosition(), 36, 3, Seconds));
        _tweens = all.Play(this);

        for (const Ref<ClipPlayer>& player : GetNode()->FindAll<ClipPlayer>()) {
            player->Stop();
            player->Play();
        }
        _timeline->Stop();
        _timeline->Play();
    }

    Wired<Button> _again{this, "_again"};
    Wired<Rect[]> _runners{this, "_runners"};
    Wired<Rect> _shake{this, "_shake"};
    Wired<Rect> _jump{this, "_jump"};
    Wired<TimelinePlayer> _timeline{this, "_timeline"};
    Tween _tweens;
};

REGISTER_COMPONENT(MotionPage);
