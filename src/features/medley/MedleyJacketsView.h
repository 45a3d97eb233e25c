#pragma once

#include "engine/graphics/TextureImage.h"

// Shows the covers of a medley in a row. Songs that are not out yet have the cover for secret songs.
class MedleyJacketsView : public Component {
public:
    void SetData(const std::vector<int>& musicIds);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
