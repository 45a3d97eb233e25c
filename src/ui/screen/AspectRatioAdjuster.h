#pragma once

#include "engine/scene/Component.h"

// Says how wide the interface may be: on a wider screen every canvas keeps to the middle part of that shape, and black
// bands cover what the cameras show beside it. As a component it narrows a node that fills its canvas further.
class AspectRatioAdjuster : public Component {
public:
    static constexpr float WideLimit = 2.2037037f; // 2380 : 1080

    // The share of the screen's width that the limit leaves; 1 or more where the screen is within it.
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
