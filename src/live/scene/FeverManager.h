#pragma once

#include "live/rules/FeverPlan.h"
#include "live/rules/IEvaluated.h"

class FeverCharacterCutin;
class FeverFullChargeAnimation;
class FeverGauge;
class LiveNormalCutinManager;
class MultiConnectionHolderModule;
class SoundManager;

enum class FeverStatus { Disabled, None, Prepare, Ready, Active };

// Runs the fever, a bonus of lives in a room: each player fills a gauge with perfect hits, and if all succeed, scores
// are multiplied for a while. The fever stays disabled until SetHolder() is called.
class FeverManager : public Component, public IEvaluated {
public:
    void SetData(const FeverPlan& plan) { _plan = plan; }
    // Enables the fever. `holder` is the connection to the room. The live's deck must consist of one card of each
    // player in the room, in the order of the players, because the players' cut-ins show these cards.
    void SetHolder(Ref<MultiConnectionHolderModule> holder);

    FeverStatus Status() const { return _status.Get(); }
    Stream<FeverStatus> OnStatusChanged() const { return _status; }
    // The factor for scores. 1 outside the fever.
    float Multiplier() const { return Status() == FeverStatus::Active ? _plan.Multiplier : 1; }
    // The part of the fever that is still to come, from 1 down to 0.
    float TimeLeft() const;
    // Whether the fever or its gauge is shown now, or the gauge will appear within this many seconds.
    bool WillDisplayAnimation(float seconds) const;

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    void ShowMember(int index);
    void OnRoomReady();
    void Fail();
    void Begin();

    // _soundManager and _cutinManager are set in LiveMain.xml, because they are not part of FeverManager.xml.
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Wired<LiveNormalCutinManager> _cutinManager{this, "_cutinManager", Optional};
    Wired<FeverGauge> _gauge{this, "_gauge"};
    Wired<FeverCharacterCutin[]> _characterCutins{this, "_characterCutins"};
    Wired<FeverFullChargeAnimation> _fullCharge{this, "_fullCharge"};
    Ref<MultiConnectionHolderModule> _holder;
    FeverPlan _plan;
    Property<FeverStatus> _status{FeverStatus::Disabled};
    int _currentCount = 0;
};
