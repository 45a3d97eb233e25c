#pragma once

#include "engine/graphics/TextureImage.h"

// Shows the covers of a medley in a row, even those of songs that are still a secret.
class MedleyJacketsView : public Component {
public:
    void SetData(const std::vector<int>& musicIds);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
