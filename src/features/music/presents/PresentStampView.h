#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"

struct StampMaster;

// The stamp on a gift, which speaks when it is tapped. Absent when there is none.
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
