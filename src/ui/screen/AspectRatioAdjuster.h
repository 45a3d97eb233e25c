#pragma once

#include "engine/scene/Component.h"

// Limits the width of the interface. On a wider screen, all canvases cover only the middle of the screen, between two
// black bands. To make a single node even narrower, add this component to it. The node must fill its canvas.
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
