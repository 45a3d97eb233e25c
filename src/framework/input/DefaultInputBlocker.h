#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
}

namespace Orvel::Input {

// An image above the whole interface. While input is blocked, it catches every touch.
class DefaultInputBlocker : public Component {
protected:
    void OnWake() override;

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::Input
