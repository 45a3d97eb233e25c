#pragma once

#include "live/display/NotesDesignPreview.h"

// Above each slot the note that sounds it. A kind that stands there a second time means the touch that hits nothing.
class LiveSESettingNotesDesignPreview : public NotesDesignPreview {
public:
    static constexpr float EmptyNoteMaterialColor = 0.5f;

    Task<> UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                            CancelToken token = {}) override;

protected:
    NoteData CreateNoteData(int index, NoteType type) const override;
    Vector3 CalcNotesPosition(int index) const override;
};
