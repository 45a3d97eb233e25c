#include "debug/robot/Gesture.h"

#include "core/Numbers.h"
#include "live/notes/NoteManager.h"

std::deque<Gesture> Gesture::ReadAll(const NoteManager& notes)
{
    NoteManager::Notes heads = notes.DisplayNotes();
    heads.insert(heads.end(), notes.WaitingNotes().begin(), notes.WaitingNotes().end());

    std::deque<Gesture> gestures;
    for (const Ref<Note>& head : heads) {
        if (head->IsAssisted())
            continue;
        Gesture& gesture = gestures.emplace_back(Gesture{head->Data.Type});
        for (Ref<Note> note = head; note; note = note->Next)
            gesture.Points.push_back({note->Time, note->Data.LaneId, note->Data.Direction});
    }
    return gestures;
}

float Gesture::LaneAt(float time) const
{
    const auto next = std::ranges::upper_bound(Points, time, {}, &Point::Time);
    const Point& from = next == Points.begin() ? *next : next[-1];
    const Point& to = next == Points.end() ? from : *next;
    return Lerp(static_cast<float>(from.Lane), static_cast<float>(to.Lane), InverseLerp(from.Time, to.Time, time));
}
