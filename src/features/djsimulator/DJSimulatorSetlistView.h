#pragma once

#include "engine/widgets/Button.h"

class ImageListView;
class LoopText;
struct DJSimulatorSetlistMaster;

// Shows the name and the covers of a set list. A button opens the list of its songs.
class DJSimulatorSetlistView : public Component {
public:
    void Render(const DJSimulatorSetlistMaster* setlist);

private:
    Wired<LoopText> _title{this, "_title", Optional};
    Wired<ImageListView> _jackets{this, "_jackets", Optional};
    Wired<Button> _confirmButton{this, "_confirmButton"};
};
