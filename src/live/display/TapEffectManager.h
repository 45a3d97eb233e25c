#pragma once

#include "live/display/TapEffectManagerBase.h"
#include "live/rules/IEvaluated.h"

namespace Engine {
class ClipPlayer;
}

// The lights of a live's hits, holds and empty touches. Its node stands upright on the judgement line.
class TapEffectManager : public TapEffectManagerBase, public IEvaluated {
public:
    void OnEvaluated(Note& note, Evaluation evaluation) override;
    void PlayEmpty(const Lane& lane);
    void StartHold(Note& note);
    void StopHold(Note& note);
    // For a retry: nothing is held any more.
    void Reset();

protected:
    void UpdateLate() override;

private:
    struct Hold {
        Ref<Note> HeldNote;
        Ref<TapEffect> Effect;
        // Where it began. The note may have changed lanes since.
        int LaneId;
    };

    void EndHolds(const std::function<bool(const Hold&)>& isOver);
    void LightHeldLanes();

    // By lane id, with gaps.
    Wired<Node[]> _holdAnimations{this, "_holdAnimations"};
    Wired<ClipPlayer> _screenShakeAnimation{this, "_screenShakeAnimation"};
    std::vector<Hold> _holds;
};
