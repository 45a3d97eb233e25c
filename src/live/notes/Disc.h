#pragma once

#include "live/rules/IEvaluated.h"
#include "live/rules/NoteTimeManager.h"

class SoundManager;

namespace Engine {
class Graphic;
}

// The record on a turntable. It turns while the song plays, and the chart can change its speed. A scratch pushes it,
// and a stop note holds it still.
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
    // The angle by which the record lags behind the song, because stop notes held it still.
    float _lagDegrees = 0;
    float _songDegrees = 0;
    float _secondsSinceHit = 1;
    float _pushDegrees = 0;
};
