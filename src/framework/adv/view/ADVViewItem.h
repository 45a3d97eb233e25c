#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// A picture of a thing on the stage, such as a letter. These pictures are built into the program and need no download.
class ADVViewItem : public ADVViewObjectBase {
public:
    void Initialize(const std::string& itemName);

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::ADV
