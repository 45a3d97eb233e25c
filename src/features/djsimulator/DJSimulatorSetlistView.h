#pragma once

#include "engine/widgets/Button.h"

class ImageListView;
class LoopText;
struct DJSimulatorSetlistMaster;

// Names a set list of the DJ simulator, and tells its songs at a press.
class DJSimulatorSetlistView : public Component {
public:
    void Render(const DJSimulatorSetlistMaster* setlist);

private:
    Wired<LoopText> _title{this, "_title", Optional};
    Wired<ImageListView> _jackets{this, "_jackets", Optional};
    Wired<Button> _confirmButton{this, "_confirmButton"};
};
