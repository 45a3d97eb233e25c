#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// A still picture on the stage, one of those that are built into the program.
class ADVViewItem : public ADVViewObjectBase {
public:
    void Initialize(const std::string& itemName);

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::ADV
