#pragma once

#include "engine/text/Label.h"
#include "shared/logic/LiveTypes.h"

// The name of a difficulty on a plate of its colour.
class DifficultyLabel : public Component {
public:
    virtual void SetData(ChartDifficulty difficulty);

private:
    Wired<Graphic> _plate{this, "_plate"};
    Wired<Label> _text{this, "_text"};
};

// A small plate for each song of a medley, with the difficulty as two letters.
class DifficultyMedleyLabel : public Component {
public:
    // Plates for which there is no difficulty in the list stay as they are.
    void SetData(const std::vector<ChartDifficulty>& difficulties);

private:
    WiredList<Graphic> _iconImages{this, "_iconImages"};
    WiredList<Label> _texts{this, "_texts"};
};
