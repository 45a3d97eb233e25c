#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

class FeverManager;
class SoundManager;

// Along both sides of the lanes a row of cells, as long as the time that the fever has left. On each beat a light runs
// along it.
class FeverCells : public Graphic {
protected:
    void Update() override { InvalidateMesh(); }
    void OnBuildMesh(Mesh& mesh) override;

private:
    // Named by the place of use.
    Wired<FeverManager> _feverManager{this, "_feverManager", Optional};
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    // From the middle of the lanes to the row's.
    Setting<float> _distance{this, "distance", 7.55f};
    Setting<Color> _lastColor{this, "lastColor", Color::White};
};
