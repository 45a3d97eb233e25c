#pragma once

#include "live/display/NotesDesignPreview.h"

// Shows above each slot the type of note for which its sound is heard. If a type appears twice, the second note is
// darker, and stands for a touch that hits no note.
class LiveSESettingNotesDesignPreview : public NotesDesignPreview {
public:
    static constexpr float EmptyNoteMaterialColor = 0.5f;

    Task<> UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                            CancelToken token = {}) override;

protected:
    NoteData CreateNoteData(int index, NoteType type) const override;
    Vector3 CalcNotesPosition(int index) const override;
};
