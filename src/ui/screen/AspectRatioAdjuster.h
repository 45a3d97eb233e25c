#pragma once

#include "engine/scene/Component.h"

// Limits how wide the interface can be. On a wider screen, every canvas covers only the middle part of the screen, and
// black bands hide the rest. As a component, it can make a node that fills its canvas narrower still.
class AspectRatioAdjuster : public Component {
public:
    static constexpr float WideLimit = 2.2037037f; // 2380 : 1080

    // Returns which fraction of the screen's width may be used. It is 1 or more when the screen is not wider than the
    // limit.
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
