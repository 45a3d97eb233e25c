#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/buttons/HoldButton.h"

struct CharacterMaster;

// A character that the player can choose: face, small figure and name.
class CharacterPopupIconCell : public Component {
public:
    using OnSelect = std::function<void(const CharacterMaster*)>;

    // The figure of this character is drawn a little smaller than the others.
    static constexpr int ExceptionCharacterId = 13;

    void SetCharacterIconData(const CharacterMaster* character, OnSelect onSelect, int currentCharacterId);

private:
    Task<> ShowFigureAsync(int clothId);

    Wired<TextureImage> _characterIcon{this, "_characterIcon"};
    Wired<TextureImage> _sdCharacter{this, "_sdCharacter"};
    Wired<Label> _characterNameText{this, "_characterNameText"};
    Wired<HoldButton> _onClickIconButton{this, "_onClickIconButton"};
    Wired<Rect> _sdImageRectTransform{this, "_sdImageRectTransform"};
    Wired<Node> _selectedFrame{this, "_selectedFrame"};
};
