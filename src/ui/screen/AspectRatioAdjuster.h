#pragma once

#include "engine/scene/Component.h"

// Limits a single node to a narrower ratio than the rest of the interface, such as 16 : 9. Does nothing unless
// `_useNonDefaultRatio` is set. The node must fill its canvas. The canvases themselves need no such component: on a
// screen that is wider than WideLimit, they cover only the middle, between two black bands.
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
