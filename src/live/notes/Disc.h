#pragma once

#include "live/rules/IEvaluated.h"
#include "live/rules/NoteTimeManager.h"

class SoundManager;

namespace Engine {
class Graphic;
}

// A turntable. It turns with the song, by a scroll map of its own; a scratch pushes it, a stop holds it.
class Disc : public Component, public IEvaluated {
public:
    NoteTimeManager SoflanManager;

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    Wired<SoundManager> _soundManager{this, "_soundManager"};
    Wired<Transform> _record{this, "_record"};
    Wired<Transform> _center{this, "_center"};
    Wired<Graphic> _rim{this, "_rim"};
    Setting<int> _laneId{this, "_laneId"};

    Ref<Note> _heldStop;
    // By which it has fallen behind the song while it was held.
    float _lagDegrees = 0;
    float _songDegrees = 0;
    float _secondsSinceHit = 1;
    float _pushDegrees = 0;
};
