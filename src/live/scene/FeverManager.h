#pragma once

#include "live/rules/FeverPlan.h"
#include "live/rules/IEvaluated.h"

class FeverCharacterCutin;
class FeverFullChargeAnimation;
class FeverGauge;
class SoundManager;

namespace Engine {
class Picture;
}

enum class FeverStatus { Disabled, None, Prepare, Ready, Active };

// The bonus of a room: everybody fills a gauge with perfect hits, and if all succeed, scores are multiplied for a
// while. It stays disabled unless the room's screen enables it and passes its messages on.
class FeverManager : public Component, public IEvaluated {
public:
    // For the room, which is to be told.
    Event<> OnGaugeFilled;
    // For the members' voices, unless the player has turned the fever's effects off. The first has a member's index.
    Event<int> OnMemberShown;
    Event<> OnBeginningShown;

    void SetData(const FeverPlan& plan) { _plan = plan; }
    // With the members' pictures, by their index in the room.
    void Enable(const std::vector<std::shared_ptr<Picture>>& memberSprites);
    // The room's two messages. An index that the room does not have is ignored.
    void OnReceiveFeverAvailable(int memberIndex);
    void OnAllUserFeverAvailable();

    FeverStatus Status() const { return _status.Get(); }
    Stream<FeverStatus> OnStatusChanged() const { return _status; }
    // 1 outside the fever.
    float Multiplier() const { return Status() == FeverStatus::Active ? _plan.Multiplier : 1; }
    // Whether its views are on the screen, or will come within so many seconds.
    bool WillDisplayAnimation(float seconds) const;

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    void Fail();
    void Begin();

    // What is optional is named by the place of use.
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Wired<FeverGauge> _gauge{this, "_gauge"};
    Wired<FeverCharacterCutin[]> _characterCutins{this, "_characterCutins"};
    Wired<FeverFullChargeAnimation> _fullCharge{this, "_fullCharge"};
    FeverPlan _plan;
    Property<FeverStatus> _status{FeverStatus::Disabled};
    int _currentCount = 0;
    bool _awaitsRoom = false;
};
