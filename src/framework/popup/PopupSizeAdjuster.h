#pragma once

#include "engine/layout/DataAsset.h"
#include "engine/layout/Layouts.h"
#include "engine/math/Vector2.h"

namespace Engine {
class SizeFitter;
}

namespace Orvel::Popup {

class PopupConfig : public DataAsset {
public:
    // Only the height counts.
    Setting<Vector2> MaxWindowSize{this, "MaxWindowSize"};
};

// Keeps a window that grows with its content from leaving the screen.
class PopupSizeAdjuster : public Component {
protected:
    void Update() override;

private:
    Wired<Rect> _contentFrame{this, "_contentFrame"};
    Wired<SizeFitter> _contentSizeFitter{this, "_contentSizeFitter"};
    Setting<Ref<PopupConfig>> _config{this, "_config"};
};

// When the window is higher than allowed: switches its fitter off, gives it that height and answers true.
bool LimitWindowHeight(Rect& window, SizeFitter& fitter, float maxHeight);

} // namespace Orvel::Popup
