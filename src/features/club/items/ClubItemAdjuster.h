#pragma once

#include "engine/scene/Component.h"

// Moves what stands at the side of the stage outwards on a screen that is wider than 16:9.
class ClubItemAdjuster : public Component {
protected:
    void OnStart() override;

private:
    void Adjust();

    float _outwards = 0;
};
