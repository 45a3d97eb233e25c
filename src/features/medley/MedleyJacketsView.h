#pragma once

#include "engine/graphics/TextureImage.h"

// The covers of a medley in a row, also of songs that are still a secret.
class MedleyJacketsView : public Component {
public:
    void SetData(const std::vector<int>& musicIds);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
