#pragma once

#include "engine/text/Label.h"

struct MusicMaster;

// The levels of all charts of a song, and a dash for each that it lacks.
class AllDifficultyView : public Component {
public:
    void SetData(const MusicMaster* music);
    void Clear();

private:
    Wired<Label[]> _texts{this, "_texts"}; // By ChartDifficulty.
};
