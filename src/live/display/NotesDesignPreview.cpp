#include "live/display/NotesDesignPreview.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"

REGISTER_COMPONENT(NotesDesignPreview);

Task<> NotesDesignPreview::UpdateNotesAsync(int notesDesignType, int sliderLineType, int sliderArrowType,
                                            CancelToken token)
{
    const int update = ++_latestUpdate;
    for (const Ref<Node> area : {Ref<Node>(_objectArea), Ref<Node>(_autoArea)}) {
        for (const Ref<Node>& child : area ? area->Children() : std::vector<Ref<Node>>())
            child->Destroy();
    }

    const Ref<NotesContainer> skin =
        co_await NotesContainer::LoadAsync(GetNode(), notesDesignType, sliderLineType, sliderArrowType);
    if (update != _latestUpdate)
        co_return Destroy(skin);
    Destroy(std::exchange(_notesContainer, skin));
    if (token.IsCancelled())
        co_return;

    skin->UpdateAutoMaterial(1);
    for (int index = 0; index < std::ssize(*_previewNoteTypes); ++index)
        AddNote(index);
}

NoteData NotesDesignPreview::CreateNoteData(int, NoteType type) const
{
    return {.Type = type, .Direction = 2};
}

Vector3 NotesDesignPreview::CalcNotesPosition(int index) const
{
    return {_notesWidth * (float(index) - float(_previewNoteTypes->size() - 1) / 2), 0, 0};
}

void NotesDesignPreview::AddNote(int index)
{
    const Ref<Note> note =
        _notesContainer->CreateNote(CreateNoteData(index, _previewNoteTypes->at(index)), _objectArea);
    note->GetRect()->SetLocalPosition(CalcNotesPosition(index));
    note->GetRect()->SetAngles({});
    note->Initialize(*_notesContainer);
    note->SetScale(0);
    note->SetActive(true);
    // A canvas ignores the sorting orders of the sprites and draws the last node on top.
    note->ScaleObject->GetNode()->MoveLast();
    AddLine(note);

    if (note->IsAssisted() && _autoTextBase) {
        const Ref<Rect> label = CloneShown(_autoTextBase, _autoArea);
        label->SetLocalPosition(CalcNotesPosition(index));
    }
}

void NotesDesignPreview::AddLine(Ref<Note> head)
{
    const Ref<NoteLine> line = _notesContainer->CreateLine(head->Data.Type, _objectArea);
    if (!line)
        return;
    const Ref<Rect> tail = Node::New("tail", _objectArea)->GetRect();
    tail->SetLocalPosition(head->GetRect()->LocalPosition() + Vector3{0, 9, 0});
    head->Line = line;
    line->Prepare(head, tail);
    line->GetNode()->MoveFirst();
    line->SetActive(true);
}
