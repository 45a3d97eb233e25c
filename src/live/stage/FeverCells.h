#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

class FeverManager;
class SoundManager;

// Draws a row of cells along each side of the lanes. The rows become shorter as the fever runs out, and a light runs
// along them on each beat.
class FeverCells : public Graphic {
protected:
    void Update() override { InvalidateMesh(); }
    void OnBuildMesh(Mesh& mesh) override;

private:
    // These two fields are set in LiveMain.xml, because their objects are not part of FeverLanes.xml.
    Wired<FeverManager> _feverManager{this, "_feverManager", Optional};
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    // The cells form two rows that run along the lanes, one on the left and one on the right. This is the distance of
    // each row from the middle of the lanes, in the units of Lane::Position.
    Setting<float> _distance{this, "distance", 7.55f};
    Setting<Color> _lastColor{this, "lastColor", Color::White};
};
