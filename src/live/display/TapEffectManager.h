#pragma once

#include "live/display/TapEffectManagerBase.h"
#include "live/rules/IEvaluated.h"

namespace Engine {
class ClipPlayer;
}

// Shows the light effects of a live: for hits, for held notes, and for touches that hit nothing. Its node stands
// upright on the judgement line.
class TapEffectManager : public TapEffectManagerBase, public IEvaluated {
public:
    void OnEvaluated(Note& note, Evaluation evaluation) override;
    void PlayEmpty(const Lane& lane);
    void StartHold(Note& note);
    void StopHold(Note& note);
    // Ends the effects of all held notes, for example before a retry.
    void Reset();

protected:
    void UpdateLate() override;

private:
    struct Hold {
        Ref<Note> HeldNote;
        Ref<TapEffect> Effect;
        // The lane on which the hold began. The note may have moved to another lane since.
        int LaneId;
    };

    void EndHolds(const std::function<bool(const Hold&)>& isOver);
    void LightHeldLanes();

    // The glow on each lane while a note is held there, indexed by lane id. Null for lanes without a glow.
    Wired<Node[]> _holdAnimations{this, "_holdAnimations"};
    Wired<ClipPlayer> _screenShakeAnimation{this, "_screenShakeAnimation"};
    std::vector<Hold> _holds;
};
