#pragma once

#include "engine/streams/Subject.h"
#include "shared/logic/LiveTypes.h"

class ChartDifficultySelectButton;
struct ChartMaster;

// A button for each difficulty. It tells presses, and shows what it is told.
class ChartDifficultySelector : public Component {
public:
    const Stream<ChartDifficulty>& OnChangeDifficulty() const { return _onChangeDifficulty; }

    // The levels of the chart's song, with that chart chosen. Difficulties that the song lacks cannot be pressed.
    void SetData(const ChartMaster* chart);
    // Without levels, for a choice that several songs share.
    void SetDifficulty(ChartDifficulty chosen);
    void DisableChange();

protected:
    void OnWake() override;

private:
    std::vector<std::pair<ChartDifficulty, Ref<ChartDifficultySelectButton>>> Buttons() const;

    Wired<ChartDifficultySelectButton[]> _difficultyButtons{this, "_difficultyButtons"}; // By ChartDifficulty.
    Subject<ChartDifficulty> _onChangeDifficulty;
};
