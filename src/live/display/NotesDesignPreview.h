#pragma once

#include "engine/tasks/CancelToken.h"
#include "live/rules/LiveConfig.h"

class Note;
class NotesContainer;

// Shows notes of several types side by side, as they look in a live. The notes are sized for the lanes, where one lane
// is about two units wide. On a canvas they would be tiny. So a layout that uses this component on a canvas must scale
// up the nodes that contain the notes.
class NotesDesignPreview : public Component {
public:
    // Shows the notes with the given skins. The three types are indices of skins, counted from 0. When the call is
    // cancelled, no notes are shown. When several calls overlap, only the last one has an effect.
    virtual Task<> UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                                    CancelToken token = {});

protected:
    virtual NoteData CreateNoteData(int index, NoteType type) const;
    virtual Vector3 CalcNotesPosition(int index) const;

    Setting<std::vector<NoteType>> _previewNoteTypes{this,
                                                     "_previewNoteTypes",
                                                     {NoteType::ScratchLeft, NoteType::StopStart, NoteType::Tap1,
                                                      NoteType::Tap2, NoteType::LongStart, NoteType::Slide}};
    Setting<float> _notesWidth{this, "_notesWidth", 5.0f};
    Ref<NotesContainer> _notesContainer;

private:
    void AddNote(int index);
    void AddLine(Ref<Note> head);

    Wired<Node> _objectArea{this, "_objectArea"};
    // Contains the labels on notes that are played by an assist.
    Wired<Node> _autoArea{this, "_autoArea", Optional};
    Wired<Rect> _autoTextBase{this, "_autoTextBase", Optional};
    int _latestUpdate = 0;
};
