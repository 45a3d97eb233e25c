#pragma once

#include "engine/text/Label.h"

struct CharacterMaster;

// A character's names and band, on their colour.
class CharacterAbstractView : public Component {
public:
    static constexpr float CharaNameBGImageAlpha = 0.9f;

    // Draws a middle dot and its two neighbours closer together.
    static std::string GetKernedString(std::string_view name);

    void SetData(const CharacterMaster* character);

private:
    Wired<Label> _charaNameEn{this, "_charaNameEn"};
    Wired<Label> _charaNameJp{this, "_charaNameJp"};
    Wired<Label> _unitName{this, "_unitName"};
    Wired<Graphic> _charaNameBGImage{this, "_charaNameBGImage"};
};
