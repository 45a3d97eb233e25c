#pragma once

#include "engine/scene/Component.h"

class LiveLaneView;
struct Option;

// Shows how a live would look with the given settings, by a note that moves on a LiveLaneView. This component must be a
// child of that view.
class PreviewNoteManager : public Component {
public:
    Task<> InitializeAsync(std::shared_ptr<const Option> option);
    // Removes the note. If InitializeAsync is still loading, no note appears.
    void StopUpdate();

private:
    Wired<LiveLaneView> _laneView{this, "_laneView"};
    // Holds the skin and the note.
    Ref<Node> _preview;
};
