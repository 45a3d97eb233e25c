#pragma once

#include "engine/streams/Subject.h"
#include "shared/logic/LiveTypes.h"

class ChartDifficultySelectButton;
struct ChartMaster;

// A button for each difficulty. Pressing one only emits OnChangeDifficulty(). The subscriber then marks the new choice
// with SetData() or SetDifficulty().
class ChartDifficultySelector : public Component {
public:
    const Stream<ChartDifficulty>& OnChangeDifficulty() const { return _onChangeDifficulty; }

    // Shows the levels of the song's charts, and marks this chart as chosen. Difficulties that the song does not have
    // cannot be pressed.
    void SetData(const ChartMaster* chart);
    // Marks a difficulty without showing levels. For a choice that applies to several songs.
    void SetDifficulty(ChartDifficulty chosen);
    void DisableChange();

protected:
    void OnWake() override;

private:
    std::vector<std::pair<ChartDifficulty, Ref<ChartDifficultySelectButton>>> Buttons() const;

    Wired<ChartDifficultySelectButton[]> _difficultyButtons{this, "_difficultyButtons"}; // indexed by ChartDifficulty
    Subject<ChartDifficulty> _onChangeDifficulty;
};
