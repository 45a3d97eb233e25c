#pragma once

#include "engine/scene/Component.h"

// On a screen that is wider than a limit, narrows a node that fills it to the middle part of that shape.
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
