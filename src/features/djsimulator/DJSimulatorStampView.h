#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/pools/RingBuffer.h"

class StampSelectWindow;
struct StampMaster;

// Shows the stamps that the player picks, each at a random place on the screen.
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
