#include "features/options/sounds/slots/LiveSESettingNotesDesignPreview.h"

#include "live/notes/Note.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"

REGISTER_COMPONENT(LiveSESettingNotesDesignPreview, NotesDesignPreview);

Task<> LiveSESettingNotesDesignPreview::UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                                                         CancelToken token)
{
    co_await NotesDesignPreview::UpdateNotesAsync(notesDesignType, sliderLineType, sliderArrowType, token);
    if (!_notesContainer)
        co_return;
    _notesContainer->UpdateEmptyMaterial(EmptyNoteMaterialColor);
    // Hides the path of each slide note, because the sound that the player chooses for this note is only heard for a
    // flick.
    for (const Ref<SlideNote>& slide : GetNode()->FindAll<SlideNote>()) {
        if (slide->Line)
            slide->Line->SetActive(false);
    }
}

NoteData LiveSESettingNotesDesignPreview::CreateNoteData(int index, NoteType type) const
{
    NoteData data = NotesDesignPreview::CreateNoteData(index, type);
    data.IsEmptyForLiveSESetting = std::ranges::find(*_previewNoteTypes, type) - _previewNoteTypes->begin() < index;
    return data;
}

// Moves a slide note to the left, so that the note together with its arrow is above the slot.
Vector3 LiveSESettingNotesDesignPreview::CalcNotesPosition(int index) const
{
    const float shift = _previewNoteTypes->at(index) == NoteType::Slide ? -2.0f : 0;
    return NotesDesignPreview::CalcNotesPosition(index) + Vector3{shift, 0, 0};
}
