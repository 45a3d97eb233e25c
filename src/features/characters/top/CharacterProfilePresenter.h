#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/characters/CharacterSceneBase.h"

class CharacterAbstractView;

// The profile of a character: a picture of them at home, with their names and their answers to some questions. The
// picture itself contains no text.
class CharacterProfilePresenter : public CharacterSceneBase {
protected:
    Task<> InitializeInternalAsync() override;

private:
    Wired<TextureImage> _background{this, "_background"};
    Wired<CharacterAbstractView> _characterAbstractView{this, "_characterAbstractView"};
    Wired<Label[]> _answers{this, "_answers"};
};
