#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/pools/RingBuffer.h"

class StampSelectWindow;
struct StampMaster;

// Throws the stamps that the player picks somewhere onto the screen.
class DJSimulatorStampView : public Component {
public:
    static constexpr int MostStampsShown = 8;

    void Initialize();

private:
    void Show(const StampMaster* stamp);

    Wired<StampSelectWindow> _stampSelectWindow{this, "_stampSelectWindow"};
    Wired<TextureImage> _stampViewBase{this, "_stampViewBase"};
    std::optional<RingBuffer<TextureImage>> _stampViews;
};
