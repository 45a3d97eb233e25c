#pragma once

#include "engine/scene/Component.h"

// Moves an object beside the stage further outwards when the screen is wider than 16:9.
class ClubItemAdjuster : public Component {
protected:
    void OnStart() override;

private:
    void Adjust();

    float _outwards = 0;
};
