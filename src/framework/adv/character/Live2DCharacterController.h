#pragma once

#include "assets/sound/players/IVoiceController.h"
#include "core/OrderedMap.h"
#include "engine/motion/Ease.h"
#include "framework/adv/character/Live2DCharacterCrossFader.h"
#include "framework/adv/character/Live2DCharacterLipSyncInput.h"

#include <deque>

namespace Orvel::Addons::Live2D {

// One character: its motions, faces and voice, and where it is seen. Names that the model lacks are ignored.
class Live2DCharacterController : public Component, public Sound::IVoiceController {
public:
    // Back to the idle motion and the character's own face.
    static constexpr std::string_view DefaultEntry = "default@default";

    // Once, when the model has its data.
    void Initialize(std::string voiceCueSheet);
    // Before Initialize: offers only these of the model's motions.
    void SetMotions(std::vector<std::string> motions) { _motions = std::move(motions); }

    // Plays entries one after the other: "wave_01,nod_01_E@E_joy". A motion that ends in "_E" has no face of its own,
    // and takes the expression behind the "@".
    void PlayAnimation(std::string_view animationName, bool returnToDefault);
    void PlayExpression(std::string_view expressName);
    std::vector<std::string> Expressions() const;
    std::vector<std::string> GetAllMotions(bool includesExpressionless, bool includesLooping) const;

    Playback PlayVoice(std::string_view cueName, bool isLipSync) override;
    void StopVoice() override;
    void TogglePause(bool isPause) override;
    void SetVolume(float volume) override;
    // For a line without a voice: the mouth moves by itself.
    void SetAutoLipSync(bool isOn);
    // Lets the lips follow another loudness than that of its own voice.
    void SetRmsGetter(std::function<float()> getter) { _lipSyncInput->RmsGetter = std::move(getter); }

    Task<> ShowAsync(float fadeTime);
    // A show that comes in between keeps the character. Ends as done also when the character goes meanwhile.
    Task<> HideAsync(float fadeTime, bool destroyAfterHiding = false, CancelToken token = {});
    // Speeds are per second, in units of the canvas and of scale; 0 is at once.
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
