#pragma once

#include "live/display/NotesDesignPreview.h"

// Shows a note above each sound slot: the note whose hit makes this sound. Some types of note have a second slot, whose
// sound is for touches that hit no note. The note above the second slot is darker.
class LiveSESettingNotesDesignPreview : public NotesDesignPreview {
public:
    static constexpr float EmptyNoteMaterialColor = 0.5f;

    Task<> UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                            CancelToken token = {}) override;

protected:
    NoteData CreateNoteData(int index, NoteType type) const override;
    Vector3 CalcNotesPosition(int index) const override;
};
