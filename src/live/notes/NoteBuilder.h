#pragma once

#include "live/notes/Note.h"

class SoundManager;
struct LiveSection;

// Makes the notes of a live from its charts: mirrored where the player wants it, chained, and joined where they fall
// on the same moment. Records that cannot be shown are left out, and their chain ends before them.
class NoteBuilder {
public:
    NoteBuilder(Ref<NotesContainer> skin, Ref<::DoubleLine> doubleLineBase, Ref<SoundManager> clock, Ref<Node> parent);

    // The heads of the section's chains, from the last to the first, inactive.
    std::vector<Ref<Note>> CreateNotes(const LiveSection& section);

private:
    Ref<Note> CreateNote(const NoteData& record, const LiveSection& section) const;
    void Join(Note& note, Note& simultaneous);
    bool TryChain(Note& note, Note& next) const;

    Ref<NotesContainer> _skin;
    Ref<::DoubleLine> _doubleLineBase;
    Ref<SoundManager> _clock;
    Ref<Node> _parent;
    int _doubleLineCount = 0;
};
