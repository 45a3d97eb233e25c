#pragma once

#include "engine/layout/Template.h"
#include "live/notes/Note.h"

namespace Engine {
class Graphic;
class Material;
} // namespace Engine

// One skin of the notes: a template for each type of note, the strips between the notes of a chain, and the arrows of
// flicks. The node stays inactive, because only copies are shown.
class NotesContainer : public Component {
public:
    // Loads the skins of the notes, of the strips along slider paths, and of the arrows on flicks. The three types are
    // indices of skins, counted from 0. If a skin does not exist, the first one is used. The result is a child of
    // `parent`. Returns null when `parent` is destroyed before the skins have loaded.
    static Task<Ref<NotesContainer>> LoadAsync(Ref<Node> parent, int notesDesignType, int sliderLineType,
                                               int sliderArrowType);
    // The colour in which this material tints a note. White when the material is null.
    static Color ColorOf(const std::shared_ptr<Material>& material);

    Ref<Note> Get(NoteType type) const { return _notes[std::to_underlying(type)]; }
    // Whether the note can be displayed. Charts are downloaded, so they may be damaged, and contain lanes or types of
    // notes that do not exist.
    bool CanShow(const NoteData& data) const;
    // Creates a note from its template, and adds an arrow if it is a flick. Call Note::Initialize afterwards.
    Ref<Note> CreateNote(const NoteData& data, Ref<Node> parent) const;
    // Creates the strip between a note of this type and the next note of its chain. The strip is inactive; call
    // NoteLine::Prepare afterwards. Returns null when a note of this type never has a next note.
    Ref<NoteLine> CreateLine(NoteType type, Ref<Node> parent) const;

    // Null for NoteMaterialType::Original.
    std::shared_ptr<Material> GetMaterial(NoteMaterialType type);
    // Applies the player's settings for the brightness of notes with the materials NoteMaterialType::PreBack and
    // Disable.
    void UpdateColors();
    void UpdateAutoMaterial(float grey) { SetGrey(NoteMaterialType::Disable, grey); }
    void UpdateEmptyMaterial(float grey) { SetGrey(NoteMaterialType::Empty, grey); }

    // Draws each texture for one frame, to prepare it. A texture that is prepared only when a note needs it would halt
    // the game in the middle of the song.
    Task<> PreloadMaterialAsync(Ref<Sprite> renderer);

private:
    void SetGrey(NoteMaterialType type, float grey);

    // Indexed by NoteType.
    Wired<Note[]> _notes{this, "_notes"};
    Wired<NoteLine> _longLine{this, "_longLine"};
    Wired<NoteLine> _stopLine{this, "_stopLine"};
    Ref<NoteLine> _slideLine;
    // The first arrow is for flicks across one lane, the second for flicks across two, and so on.
    std::vector<Ref<Node>> _arrows;
    std::map<NoteMaterialType, std::shared_ptr<Material>> _materials;
};
