#include "live/notes/NoteBuilder.h"

#include "core/Log.h"
#include "engine/canvas/Transform.h"
#include "engine/layout/Clone.h"
#include "framework/appbase/Option.h"
#include "live/notes/DoubleLine.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"

#include <ranges>

namespace {

NoteData Mirrored(NoteData record)
{
    if (record.Traits().IsScratch())
        record.Type = record.Type == NoteType::ScratchLeft ? NoteType::ScratchRight : NoteType::ScratchLeft;
    record.LaneId = LiveConfig::LaneCount - 1 - record.LaneId;
    record.Direction = -record.Direction;
    return record;
}

// Returns the ids of the scratches whose picture points up. To play quick scratches on one turntable, the player moves
// a hand back and forth, so their pictures point down and up in turn. The pictures are only a hint: the game accepts a
// stroke in any direction.
std::set<int> BackStrokes(const std::vector<const NoteData*>& records)
{
    constexpr float QuickGap = 0.45f;
    std::set<int> ids;
    std::map<int, const NoteData*> lastOnLane;
    for (const NoteData* record : records) {
        if (!record->Traits().IsScratch())
            continue;
        const NoteData* last = std::exchange(lastOnLane[record->LaneId], record);
        if (last && record->Time - last->Time <= QuickGap && !ids.contains(last->Id))
            ids.insert(record->Id);
    }
    return ids;
}

} // namespace

NoteBuilder::NoteBuilder(Ref<NotesContainer> skin, Ref<::DoubleLine> doubleLineBase, Ref<SoundManager> clock,
                         Ref<Node> parent)
    : _skin(skin), _doubleLineBase(doubleLineBase), _clock(clock), _parent(parent)
{
}

std::vector<Ref<Note>> NoteBuilder::CreateNotes(const LiveSection& section)
{
    const std::vector<const NoteData*> records = section.Chart->GetSectionNotes(&section.Mix);
    const std::set<int> backStrokes = BackStrokes(records);

    // Creates the last note first. So when a note is linked to the next note of its chain, the next note already
    // exists.
    std::vector<Ref<Note>> heads;
    for (const NoteData* record : records | std::views::reverse) {
        if (!_skin->CanShow(*record)) {
            LOG_ERROR("Note {} in a chart of song {} is not shown, because its data is invalid", record->Id,
                      section.Mix.MusicPrimaryKey);
            continue;
        }

        const Ref<Note> note = CreateNote(*record, section);
        if (backStrokes.contains(record->Id))
            note->UseOtherPicture();
        if (!heads.empty() && heads.back()->Data.Time == record->Time)
            Join(*note, *heads.back());
        // The next note of the chain may be missing from `heads`, because it was not created or already belongs to
        // another chain. The chain then ends with this note.
        if (record->Next) {
            const auto next = std::ranges::find(heads | std::views::reverse, record->NextId,
                                                [](const Ref<Note>& head) { return head->Data.Id; });
            if (next != heads.rend() && TryChain(*note, **next))
                heads.erase(std::next(next).base());
        }
        heads.push_back(note);
    }
    return heads;
}

Ref<Note> NoteBuilder::CreateNote(const NoteData& record, const LiveSection& section) const
{
    const Ref<Note> note = _skin->CreateNote(Option::Current().Mirror ? Mirrored(record) : record, _parent);
    // The lanes lie flat, but the notes stand upright on them.
    note->GetTransform()->SetWorldRotation({});
    note->SetTime(section.ToClockTime(record.Time), _clock->SoflanManager);
    note->Initialize(*_skin, &_clock->SoflanManager, _clock);
    return note;
}

void NoteBuilder::Join(Note& note, Note& simultaneous)
{
    if (Option::Current().ShowDoubleLine) {
        note.DoubleLine = simultaneous.DoubleLine = Clone(_doubleLineBase, _parent);
        note.DoubleLine->Target1 = &note;
        note.DoubleLine->Target2 = &simultaneous;
    }
    if (simultaneous.DoubleLineId == 0)
        simultaneous.DoubleLineId = ++_doubleLineCount;
    note.DoubleLineId = simultaneous.DoubleLineId;
}

bool NoteBuilder::TryChain(Note& note, Note& next) const
{
    note.Line = _skin->CreateLine(note.Data.Type, _parent);
    if (!note.Line)
        return false;
    note.Next = &next;
    note.Line->Prepare(&note, next.GetTransform());
    if (next.IsSlide() && next.Next && next.Data.Direction == 0)
        next.UseOtherPicture();
    return true;
}
