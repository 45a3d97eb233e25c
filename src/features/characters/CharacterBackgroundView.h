#pragma once

#include "engine/graphics/Shape.h"

class UnitLogo;
struct CharacterMaster;
struct UnitMaster;

// The background of a character screen: a colour and the band's logo. It is drawn behind the character model of
// CharacterModule.
class CharacterBackgroundView : public Component {
public:
    static constexpr float BackgroundAlpha = 0.8f;

    void SetData(const UnitMaster* unit);
    void SetData(const CharacterMaster* character);

private:
    void SetData(std::optional<Color> color, const UnitMaster* unit);

    Wired<Shape[]> _unitBackgrounds{this, "_unitBackgrounds"};
    Wired<UnitLogo[]> _unitLogos{this, "_unitLogos"};
};
