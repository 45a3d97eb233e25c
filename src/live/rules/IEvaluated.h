#pragma once

#include "shared/logic/LiveTypes.h"

class Note;

// A listener for the judgements in a live. When it is called, the score already includes the judgement. The note may be
// destroyed right after the call.
class IEvaluated {
public:
    virtual void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) = 0;

protected:
    ~IEvaluated() = default;
};
