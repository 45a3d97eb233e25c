#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"

struct StampMaster;

// The stamp that the sender has put on a gift. It plays its sound when it is pressed, and is hidden when there is no
// stamp.
class PresentStampView : public Component {
public:
    void SetData(int stampId);

protected:
    void OnWake() override;

private:
    Wired<TextureImage> _image{this, "_image"};
    Wired<Button> _button{this, "_button"};
    const StampMaster* _stamp = nullptr;
};
