#include "debug/gallery/ReportingPage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/widgets/Button.h"
#include "ui/animation/AnimationEventReceiver.h"
#include "ui/animation/AnimationSequencer.h"
#include "ui/effects/TransitionEffect.h"

namespace {

// The gallery page for the components that start animation clips, time them, or react to their events.
class AnimationsPage : public ReportingPage {
    void OnStart() override
    {
        _receiver->OnTrigger().Subscribe(this, [this](const std::string& value) { Report(value); });
        _play->OnClick.Add(this, [this] { Play(); });
        _switch->OnClick.Add(this, [this] {
            for (const Ref<Node>& node : _switched)
                node->SetActive(!node->IsActive());
        });
    }

    void Play()
    {
        if (!_sequencer->Play())
            _sequencer->Play(0);
        for (const Ref<ClipPlayer>& player : _replayed) {
            player->SetActive(true);
            player->Stop();
            player->Play();
        }

        constexpr float CoverSeconds = 0.6f;
        const auto cover = Animated::From(0.0f, [this](float factor) { _transition->SetEffectFactor(factor); });
        _covering.Stop();
        _covering = Animate(this, cover, 1, CoverSeconds, {.ease = Ease::Linear, .loops = 2, .swing = true});
    }

    Wired<AnimationSequencer> _sequencer{this, "_sequencer"};
    Wired<AnimationEventReceiver> _receiver{this, "_receiver"};
    Wired<TransitionEffect> _transition{this, "_transition"};
    Wired<ClipPlayer[]> _replayed{this, "_replayed"};
    Wired<Node[]> _switched{this, "_switched"};
    Wired<Button> _play{this, "_play"};
    Wired<Button> _switch{this, "_switch"};
    Tween _covering;
};

} // namespace

REGISTER_COMPONENT(AnimationsPage, ReportingPage);
