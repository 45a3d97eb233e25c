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
    // Only the height is used.
    Setting<Vector2> MaxWindowSize{this, "MaxWindowSize"};
};

// Keeps a window that grows with its content from becoming higher than the screen. Once the window has reached the
// limit, it keeps this height, even if its content becomes smaller.
class PopupSizeAdjuster : public Component {
protected:
    void Update() override;

private:
    Wired<Rect> _contentFrame{this, "_contentFrame"};
    Wired<SizeFitter> _contentSizeFitter{this, "_contentSizeFitter"};
    Setting<Ref<PopupConfig>> _config{this, "_config"};
};

// When the window is higher than `maxHeight`, sets it to that height, disables the fitter, and returns true.
bool LimitWindowHeight(Rect& window, SizeFitter& fitter, float maxHeight);

} // namespace Orvel::Popup
