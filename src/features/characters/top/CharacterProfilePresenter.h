#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/characters/CharacterSceneBase.h"

class CharacterAbstractView;

// The profile of a character: their names and their answers to some questions, in front of a picture of the character
// in their own home. Labels show all of the text. The picture contains none.
class CharacterProfilePresenter : public CharacterSceneBase {
protected:
    Task<> InitializeInternalAsync() override;

private:
    Wired<TextureImage> _background{this, "_background"};
    Wired<CharacterAbstractView> _characterAbstractView{this, "_characterAbstractView"};
    Wired<Label[]> _answers{this, "_answers"};
};
