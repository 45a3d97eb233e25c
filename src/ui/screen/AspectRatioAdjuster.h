#pragma once

#include "engine/scene/Component.h"

// On wide screens, makes a single node narrower than the rest of the interface, for example at most 16 : 9. Does
// nothing unless `_useNonDefaultRatio` is set. The node must fill its canvas. The rest of the interface needs no such
// component: on a screen that is wider than WideLimit, all canvases cover only the middle, between two black bands.
class AspectRatioAdjuster : public Component {
public:
    static constexpr float WideLimit = 2.2037037f; // 2380 : 1080

    // Returns the fraction of the screen's width that may be used. The result is 1 or more if the screen is not too
    // wide.
    static float GetRate(float wideLimit = WideLimit);

protected:
    void OnStart() override;

private:
    float NonDefaultWideLimit() const;
    void Apply();

    Setting<bool> _useNonDefaultRatio{this, "_useNonDefaultRatio"};
    Setting<int> _nonDefaultRatioWidth{this, "_NonDefaultRatioWidth", 16};
    Setting<int> _nonDefaultRatioHeight{this, "_NonDefaultRatioHeight", 9};
    bool _isNarrowed = false;
};
