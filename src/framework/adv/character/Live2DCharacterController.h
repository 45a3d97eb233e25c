#pragma once

#include "assets/sound/players/IVoiceController.h"
#include "core/OrderedMap.h"
#include "engine/motion/Ease.h"
#include "framework/adv/character/Live2DCharacterCrossFader.h"
#include "framework/adv/character/Live2DCharacterLipSyncInput.h"

#include <deque>

namespace Orvel::Addons::Live2D {

// Controls one animated character: its motions, facial expressions, voice and position. An expression that the
// character's model does not have is ignored. PlayAnimation() stops at a motion that the model does not have.
class Live2DCharacterController : public Component, public Sound::IVoiceController {
public:
    // For PlayAnimation(): the idle motion with the character's normal expression.
    static constexpr std::string_view DefaultEntry = "default@default";

    // Reads which motions and expressions the model has. Call it once, after Model()->Initialize().
    void Initialize(std::string voiceCueSheet);
    // Restricts the character to these motions of its model. Call it before Initialize().
    void SetMotions(std::vector<std::string> motions) { _motions = std::move(motions); }

    // Plays the motions in a list such as "wave_01,nod_01_E@E_joy", one after the other. Motions whose names end in
    // "_E" do not move the face. They are shown with the expression behind the "@". With `returnToDefault`, the idle
    // motion follows at the end.
    void PlayAnimation(std::string_view animationName, bool returnToDefault);
    void PlayExpression(std::string_view expressName);
    std::vector<std::string> Expressions() const;
    std::vector<std::string> GetAllMotions(bool includesExpressionless, bool includesLooping) const;

    Playback PlayVoice(std::string_view cueName, bool isLipSync) override;
    void StopVoice() override;
    void TogglePause(bool isPause) override;
    void SetVolume(float volume) override;
    // Makes the mouth open and close by itself, for a message that is shown without its voice.
    void SetAutoLipSync(bool isOn);
    // Makes the lips follow the loudness that `getter` returns, from 0 to about 1, instead of the character's own
    // voice.
    void SetRmsGetter(std::function<float()> getter) { _lipSyncInput->RmsGetter = std::move(getter); }

    Task<> ShowAsync(float fadeTime);
    // Fades the character out, then hides or destroys it. When ShowAsync() is called during the fade, the character
    // stays. The task also succeeds when the character is destroyed meanwhile.
    Task<> HideAsync(float fadeTime, bool destroyAfterHiding = false, CancelToken token = {});
    // The speed is in canvas units per second for MoveToAsync(), and in scale per second for ScaleToAsync(). A speed of
    // 0 makes the change immediate.
    Task<> MoveToAsync(float targetX, float speed, Ease ease);
    void StopMoving() { _moves.Cancel(); }
    Task<> ScaleToAsync(float targetScale, float speed, Ease ease);
    float PositionX() const;
    float PositionY() const;
    void SetPositionX(float x);
    void SetPositionY(float y);

    Ref<Puppet> Model() const { return _model; }
    Ref<Live2DCharacterCrossFader> CrossFader() const { return _crossFader; }
    template <class T> Ref<T> GetComponentInDisplay() const
    {
        return _crossFader->CharaDisplay()->GetNode()->template Find<T>(WithInactive);
    }

protected:
    void OnDestroy() override;

private:
    void PlayAnimationCore(std::string_view entry);
    void OnMotionEnded();
    void SetLipSync(bool isOn);
    Ref<Rect> Display() const { return _crossFader->CharaDisplay()->GetRect(); }

    Wired<Puppet> _model{this, "_model"};
    Wired<Live2DCharacterCrossFader> _crossFader{this, "_crossFader"};
    Wired<Live2DCharacterLipSyncInput> _lipSyncInput{this, "_lipSyncInput"};

    std::optional<std::vector<std::string>> _motions;
    OrderedMap<std::string, const PuppetData::Motion*> _motionDic;
    OrderedMap<std::string, int> _expressionDic;
    std::deque<std::string> _animationQueue;
    std::shared_ptr<Sound::VoicePlayer> _voicePlayer;
    CancelSource _hides, _moves;
};

} // namespace Orvel::Addons::Live2D

using Orvel::Addons::Live2D::Live2DCharacterController;
