#pragma once

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

namespace Engine {
class Label;
}

// For rooms that play everybody's song: it also tells who has wished for theirs.
class MultiMedleyDifficultySelectPresenter : public MultiDifficultySelectPresenterBase {
public:
    using MultiDifficultySelectPresenterBase::InitializeAsync;
    Task<> InitializeAsync(std::vector<int> musicIds, Date deadline) override;

private:
    Wired<Label[]> _isRandomLabels{this, "_isRandomLabels"}; // by place
};
