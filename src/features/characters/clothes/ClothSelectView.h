#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"
#include "features/characters/clothes/CharacterClothSelectListCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class CharacterClothSelectListManager
    : public SelectableVerticalGridListManager<CharacterClothSelectListCell, CharacterClothSelectData,
                                               std::shared_ptr<CharacterClothSelectListContext>> {};

// The wardrobe beside the character. There is one for the screen as it lies and one for the upright screen.
class ClothSelectView : public Component {
public:
    // Of the wardrobe that lies below; also shows what can be done with the costume on trial.
    void Show(const Wardrobe& wardrobe);
    void ShowEntries(std::vector<CharacterClothSelectData> entries);

    Ref<Button> RotateScreenButton() const { return _rotateScreenButton; }
    Ref<Button> HideUIButton() const { return _hideUIButton; }
    Ref<Button> ClothConfirmButton() const { return _clothConfirmButton; }
    Ref<Button> DefaultClothButton() const { return _defaultClothButton; }
    Ref<Toggle> ShowUnownedToggle() const { return _onlyDisplayOwnClothCheckBox; }
    Ref<CharacterClothSelectListManager> ListManager() const { return _listManager; }

    // While the curtain is closed, `change` happens behind it. It opens again also when that fails.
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
    Wired<Toggle> _onlyDisplayOwnClothCheckBox{this, "_onlyDisplayOwnClothCheckBox"};
    Wired<CharacterClothSelectListManager> _listManager{this, "_listManager"};
    Wired<Node> _curtainCanvasObject{this, "_curtainCanvasObject"};
    Wired<ClipPlayer> _curtainBalanceAnimation{this, "_curtainBalanceAnimation"};
};
