#pragma once

#include "live/notes/Note.h"

class SoundManager;
struct LiveSection;

// Creates the notes of a live from its charts, and links them into chains. Notes with invalid data are left out, and a
// chain ends before such a note. Two options of the player apply: Option::Mirror mirrors the notes, and
// Option::ShowDoubleLine connects notes that are due at the same time by a line.
class NoteBuilder {
public:
    NoteBuilder(Ref<NotesContainer> skin, Ref<::DoubleLine> doubleLineBase, Ref<SoundManager> clock, Ref<Node> parent);

    // Creates the notes of one section, all of them inactive. Returns the single notes and the heads of the chains, in
    // reverse order of time.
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
