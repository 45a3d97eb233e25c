#pragma once

#include "engine/text/Label.h"

struct MusicMaster;

// The levels of a song's charts, with a dash for each difficulty that the song does not have.
class AllDifficultyView : public Component {
public:
    void SetData(const MusicMaster* music);
    void Clear();

private:
    Wired<Label[]> _texts{this, "_texts"}; // indexed by ChartDifficulty
};
