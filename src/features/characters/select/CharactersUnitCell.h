#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

struct UnitMaster;

// A band with the faces and names of its members.
class CharactersUnitCell : public Component {
public:
    static constexpr float BackgroundAlpha = 0.8f;

    void SetData(const UnitMaster* unit);

private:
    Wired<Label> _unitName{this, "_unitName"};
    Wired<TextureImage[]> _characterIcons{this, "_characterIcons"};
    Wired<Label[]> _characterNames{this, "_characterNames"};
};
