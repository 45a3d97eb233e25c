#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"
#include "features/characters/clothes/CharacterClothSelectListCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class CharacterClothSelectListManager
    : public SelectableVerticalGridListManager<CharacterClothSelectListCell, CharacterClothSelectData,
                                               std::shared_ptr<CharacterClothSelectListContext>> {};

// The costume grid beside the character, with its buttons. The fitting room has two of these views: one for landscape,
// and one for portrait.
class ClothSelectView : public Component {
public:
    // Shows the costume that is being tried on, and enables the buttons that can be used with it. The grid is filled by
    // ShowEntries().
    void Show(const Wardrobe& wardrobe);
    void ShowEntries(std::vector<CharacterClothSelectData> entries);

    Ref<Button> RotateScreenButton() const { return _rotateScreenButton; }
    Ref<Button> HideUIButton() const { return _hideUIButton; }
    Ref<Button> ClothConfirmButton() const { return _clothConfirmButton; }
    Ref<Button> DefaultClothButton() const { return _defaultClothButton; }
    Ref<Toggle> ShowUnownedToggle() const { return _showUnownedToggle; }
    Ref<CharacterClothSelectListManager> ListManager() const { return _listManager; }

    // Closes the curtain, runs `change` behind it, and opens the curtain again, even when `change` has failed.
    Task<> ChangeBehindCurtainAsync(std::function<Task<>()> change);

private:
    Task<> PlayCurtainAnimationAsync(bool isOpen);

    Wired<Button> _rotateScreenButton{this, "_rotateScreenButton"};
    Wired<Button> _hideUIButton{this, "_hideUIButton"};
    Wired<Node> _hideUIButtonLockIcon{this, "_hideUIButtonLockIcon"};
    Wired<Button> _clothConfirmButton{this, "_clothConfirmButton"};
    Wired<Label> _clothName{this, "_clothName"};
    Wired<TextureImage> _currentSDCharacter{this, "_currentSDCharacter"};
    Wired<Button> _defaultClothButton{this, "_defaultClothButton"};
    Wired<Node> _defaultClothButtonWearing{this, "_defaultClothButtonWearing"};
    Wired<Node> _defaultClothButtonTryOnCloth{this, "_defaultClothButtonTryOnCloth"};
    Wired<Toggle> _showUnownedToggle{this, "_showUnownedToggle"};
    Wired<CharacterClothSelectListManager> _listManager{this, "_listManager"};
    Wired<Node> _curtainCanvasObject{this, "_curtainCanvasObject"};
    Wired<ClipPlayer> _curtainBalanceAnimation{this, "_curtainBalanceAnimation"};
};
