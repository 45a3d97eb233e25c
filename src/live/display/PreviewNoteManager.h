#pragma once

#include "engine/scene/Component.h"

class LiveLaneView;
struct Option;

// Shows on a LiveLaneView, among whose children it stands, how a live would look with given settings.
class PreviewNoteManager : public Component {
public:
    Task<> InitializeAsync(std::shared_ptr<const Option> option);
    // Also ends a start that is still loading.
    void StopUpdate();

private:
    Wired<LiveLaneView> _laneView{this, "_laneView"};
    // Holds the skin and the note.
    Ref<Node> _preview;
};
