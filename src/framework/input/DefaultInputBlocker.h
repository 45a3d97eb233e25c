#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
}

namespace Orvel::Input {

// An image above all screens and popups. While input is blocked, it catches the touches that would reach them.
class DefaultInputBlocker : public Component {
protected:
    void OnWake() override;

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::Input
