#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/characters/CharacterSceneBase.h"

class CharacterAbstractView;

// A character at home, beside their names and answers. The picture has no writing of its own.
class CharacterProfilePresenter : public CharacterSceneBase {
protected:
    Task<> InitializeInternalAsync() override;

private:
    Wired<TextureImage> _background{this, "_background"};
    Wired<CharacterAbstractView> _characterAbstractView{this, "_characterAbstractView"};
    Wired<Label[]> _answers{this, "_answers"};
};
