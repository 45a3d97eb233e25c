#pragma once

#include "engine/graphics/TextureImage.h"

class ChartModel;

// The covers of a medley in a row, also of songs that are still a secret.
class MedleyJacketsView : public Component {
public:
    void SetData(const std::vector<int>& musicIds);
    void SetData(const std::vector<std::shared_ptr<ChartModel>>& charts);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
