#pragma once

#include "shared/logic/LiveTypes.h"

class Note;

// A part of the live that is told about each judgement, after the judgement has been scored. The note may be destroyed
// right after the call.
class IEvaluated {
public:
    virtual void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) = 0;

protected:
    ~IEvaluated() = default;
};
