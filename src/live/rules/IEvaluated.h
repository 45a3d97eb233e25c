#pragma once

#include "shared/logic/LiveTypes.h"

class Note;

// A part of the live that is told of every judgement, after it has been scored. The note may be gone right afterwards.
class IEvaluated {
public:
    virtual void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) = 0;

protected:
    ~IEvaluated() = default;
};
