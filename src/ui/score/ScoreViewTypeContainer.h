#pragma once

#include "engine/scene/Component.h"
#include "shared/objects/ClearInfo.h"

// Tells which of a chart's two scores the player has chosen to see.
class ScoreViewTypeContainer : public Component {
public:
    virtual ScoreViewType CurrentType() const = 0;
};
