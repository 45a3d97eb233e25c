#pragma once

#include "engine/scene/Component.h"

// Moves an object outwards when the screen is wider than 16:9. Used for objects that stand beside the stage.
class ClubItemAdjuster : public Component {
protected:
    void OnStart() override;

private:
    void Adjust();

    float _outwards = 0;
};
