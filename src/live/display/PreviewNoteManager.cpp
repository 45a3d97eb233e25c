#include "live/display/PreviewNoteManager.h"

#include "framework/appbase/Option.h"
#include "live/display/LiveLaneView.h"
#include "live/display/PreviewNote.h"
#include "live/notes/NotesContainer.h"

REGISTER_COMPONENT(PreviewNoteManager);

Task<> PreviewNoteManager::InitializeAsync(std::shared_ptr<const Option> option)
{
    StopUpdate();
    const Ref<Node> preview = _preview = Node::New("preview", GetNode());
    const Ref<NotesContainer> skin = co_await NotesContainer::LoadAsync(
        preview, option->NotesDesignTypeClamped(), option->SliderLineTypeClamped(), option->SliderArrowTypeClamped());
    if (!skin)
        co_return;

    const Ref<Note> note = skin->CreateNote({.LaneId = LiveConfig::CenterLaneId, .Type = NoteType::Tap1}, preview);
    note->GetNode()->Add<PreviewNote>(note->ScaleObject, option);
    note->SetActive(true);
    _laneView->UpdateView(option.get());
}

void PreviewNoteManager::StopUpdate()
{
    Destroy(_preview);
}
