#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

class UnitLogo;

// The small badge of a band, with its rank.
class UnitInfoView : public Component {
public:
    // A rank of 0 is not shown.
    void SetData(int unitId, int unitRank);

private:
    Wired<UnitLogo> _logo{this, "_logo"};
    Wired<Graphic> _background{this, "_background"};
    Wired<Label> _rank{this, "_rank"};
};
