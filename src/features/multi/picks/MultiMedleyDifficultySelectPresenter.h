#pragma once

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

namespace Engine {
class Label;
}

// The choice of the difficulties in rooms that play a medley, to which each member has contributed one song. The screen
// also shows which of these songs were picked at random.
class MultiMedleyDifficultySelectPresenter : public MultiDifficultySelectPresenterBase {
public:
    using MultiDifficultySelectPresenterBase::InitializeAsync;
    Task<> InitializeAsync(std::vector<int> musicIds, Date deadline) override;

private:
    Wired<Label[]> _isRandomLabels{this, "_isRandomLabels"}; // one for each member, in the order of Holder()->Users()
};
