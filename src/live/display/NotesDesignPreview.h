#pragma once

#include "engine/tasks/CancelToken.h"
#include "live/rules/LiveConfig.h"

class Note;
class NotesContainer;

// One note of each of several kinds in a row, as a live would draw them. It may lie on a canvas: its areas are scaled
// from the lanes' units to the canvas's.
class NotesDesignPreview : public Component {
public:
    // The three skins are counted from 0. Cancelled, it leaves the row empty; of calls that overlap the last counts.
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
    // For the label on the notes that an assist plays.
    Wired<Node> _autoArea{this, "_autoArea", Optional};
    Wired<Rect> _autoTextBase{this, "_autoTextBase", Optional};
    int _latestUpdate = 0;
};
