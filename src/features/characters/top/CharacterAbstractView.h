#pragma once

#include "engine/text/Label.h"

struct CharacterMaster;

// Shows a character's names and band, on a background in the character's colour.
class CharacterAbstractView : public Component {
public:
    static constexpr float CharaNameBGImageAlpha = 0.9f;

    // Adds markup to a name, so that a middle dot is drawn closer to the letters on both sides of it.
    static std::string GetKernedString(std::string_view name);

    void SetData(const CharacterMaster* character);

private:
    Wired<Label> _charaNameEn{this, "_charaNameEn"};
    Wired<Label> _charaNameJp{this, "_charaNameJp"};
    Wired<Label> _unitName{this, "_unitName"};
    Wired<Graphic> _charaNameBGImage{this, "_charaNameBGImage"};
};
