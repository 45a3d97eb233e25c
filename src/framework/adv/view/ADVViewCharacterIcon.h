#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// The icon of a character's face inside a message window.
class ADVViewCharacterIcon : public ADVViewObjectBase {
public:
    // Shows nothing when there is no icon of that id.
    Task<> InitializeAsync(int characterId);

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::ADV
