#pragma once

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

namespace Engine {
class Label;
}

// The choice of the difficulties in rooms that play a song of each member. It also shows who has chosen their song
// themselves, and who got a random one.
class MultiMedleyDifficultySelectPresenter : public MultiDifficultySelectPresenterBase {
public:
    using MultiDifficultySelectPresenterBase::InitializeAsync;
    Task<> InitializeAsync(std::vector<int> musicIds, Date deadline) override;

private:
    Wired<Label[]> _isRandomLabels{this, "_isRandomLabels"}; // indexed by place in the room
};
