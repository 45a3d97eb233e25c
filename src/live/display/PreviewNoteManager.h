#pragma once

#include "engine/scene/Component.h"

class LiveLaneView;
struct Option;

// Previews the settings of a live, with a note that moves down a LiveLaneView. This component must be a child of that
// view.
class PreviewNoteManager : public Component {
public:
    Task<> InitializeAsync(std::shared_ptr<const Option> option);
    // Removes the note. If InitializeAsync is still loading, no note appears.
    void StopUpdate();

private:
    Wired<LiveLaneView> _laneView{this, "_laneView"};
    // The parent of all that InitializeAsync creates: the note, and the NotesContainer with the templates for notes.
    Ref<Node> _preview;
};
