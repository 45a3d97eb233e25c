#pragma once

#include "engine/layout/Template.h"
#include "live/notes/Note.h"

namespace Engine {
class Graphic;
class Material;
} // namespace Engine

// A skin: a template for each kind of note, with the strips of its chains and the arrows of flicks. It stays inactive.
class NotesContainer : public Component {
public:
    // The three are counted from 0; one that does not ship gives the first. It goes with the parent.
    static Task<Ref<NotesContainer>> LoadAsync(Ref<Node> parent, int notesDesignType, int sliderLineType,
                                               int sliderArrowType);
    // The tint that a note's material gives.
    static Color ColorOf(const std::shared_ptr<Material>& material);

    Ref<Note> Get(NoteType type) const { return _notes[std::to_underlying(type)]; }
    // Whether the skin can show the note. A chart is downloaded, and may hold anything.
    bool CanShow(const NoteData& data) const;
    // A copy of the template, with its arrow, that still wants Initialize.
    Ref<Note> CreateNote(const NoteData& data, Ref<Node> parent) const;
    // Inactive, and still to be prepared. Null for a kind that leads to no other note.
    Ref<NoteLine> CreateLine(NoteType type, Ref<Node> parent) const;

    // Null for the original look.
    std::shared_ptr<Material> GetMaterial(NoteMaterialType type);
    // Follows the player's settings.
    void UpdateColors();
    void UpdateAutoMaterial(float grey) { SetGrey(NoteMaterialType::Disable, grey); }
    void UpdateEmptyMaterial(float grey) { SetGrey(NoteMaterialType::Empty, grey); }

    // Draws each picture and material for a frame, so that none is first met in the middle of the song.
    Task<> PreloadMaterialAsync(Ref<Sprite> renderer);

private:
    void SetGrey(NoteMaterialType type, float grey);

    // By NoteType.
    Wired<Note[]> _notes{this, "_notes"};
    Wired<NoteLine> _longLine{this, "_longLine"};
    Wired<NoteLine> _stopLine{this, "_stopLine"};
    Ref<NoteLine> _slideLine;
    // By the number of lanes, from one on.
    std::vector<Ref<Node>> _arrows;
    std::map<NoteMaterialType, std::shared_ptr<Material>> _materials;
};
