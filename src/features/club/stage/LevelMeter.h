#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"

// A wall of light that looks like a level meter. Its columns jump up on every beat, and fall until the next beat. A
// clip animates the setting `beat`, which is the number of beats that have passed.
class LevelMeter : public Graphic {
protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    float LevelOf(int column) const;

    // The picture of a column with all of its cells.
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    Setting<int> _cells{this, "cells", 13};
    // The number of columns on each side of the middle one.
    Setting<int> _columns{this, "columns", 22};
    Setting<float> _spacing{this, "spacing", 0.34f};
    Setting<Gradient> _colors{this, "colors"};
    Setting<float> _energy{this, "energy", 1.0f};
    Setting<float> _beat{this, "beat"};
};
