#include "live/notes/NoteManager.h"

#include "engine/assets/UnusedAssets.h"
#include "engine/canvas/Transform.h"
#include "engine/graphics/world/Sprite.h"
#include "engine/layout/Clone.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/input/InputManager.h"
#include "live/notes/BarLine.h"
#include "live/notes/Disc.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"

REGISTER_COMPONENT(NoteManager);

namespace {

void AppendTimesInRange(std::vector<float>& list, const std::vector<float>& songTimes, const LiveSection& section)
{
    for (const float time : songTimes) {
        if (section.Mix.InRange(time))
            list.push_back(section.ToClockTime(time));
    }
}

void AppendCues(LiveCues& cues, const LiveSection& section)
{
    const ChartCommonData& common = section.Chart->CommonData.value();
    AppendTimesInRange(cues.SkillTimes, common.SkillTimes, section);
    AppendTimesInRange(cues.RhythmTimes, common.SDRhythmTimes, section);
    for (const auto& [time, value] : common.AudienceData.value()) {
        if (section.Mix.InRange(time))
            cues.AudienceData.emplace_back(section.ToClockTime(time), value);
    }
    // Each trigger switches the club's items on if they are off, and off if they are on. So none may be left out. A
    // trigger outside the part that is played is moved to the beginning or end of this part.
    for (const float time : common.ClubItemTriggers.value())
        cues.ClubItemTriggers.push_back(
            section.ToClockTime(std::max(section.Mix.StartTime, std::min(time, section.Mix.EndTime))));
}

} // namespace

Task<> NoteManager::InitializeAsync(Task<std::shared_ptr<LiveTimeline>> timeline)
{
    const Option& option = Option::Current();
    std::tie(_notesContainer, _timeline) =
        co_await WhenAll(NotesContainer::LoadAsync(GetNode(), option.NotesDesignTypeClamped(),
                                                   option.SliderLineTypeClamped(), option.SliderArrowTypeClamped()),
                         std::move(timeline));
    _soundManager->SetTimeline(_timeline);
    _builder.emplace(_notesContainer, _doubleLineBase, _soundManager, GetNode());

    BuildScrollMaps();
    CreateNoteList();
    if (option.ShowBarLine) {
        for (const float time : _soundManager->MeasureTimeList())
            AddLine(_barLineBase, time);
    }
    _inputManager->Initialize(this, _soundManager);

    co_await _notesContainer->PreloadMaterialAsync(_preloadMaterialRenderer);
    Destroy(_preloadMaterialRenderer->GetNode());
}

void NoteManager::BuildScrollMaps()
{
    if (AssistOption::Current().DisableSoflan)
        return;

    // The position of a turntable in this array is also the number of its bit in the flags of SoflanDataList.
    std::array<Ref<Disc>, 2> discs{_leftDisc, _rightDisc};
    if (Option::Current().Mirror)
        std::ranges::reverse(discs);

    const auto feed = [](NoteTimeManager& map, const LiveSection& section, int neededFlags) {
        for (const auto& [time, multiplier, flags] : section.Chart->SoflanDataList) {
            if (section.Mix.InRange(time) && std::isfinite(multiplier) && (flags & neededFlags) == neededFlags)
                map.Add(section.ToClockTime(time), multiplier);
        }
        map.Trim();
    };
    for (const LiveSection& section : _timeline->Sections()) {
        feed(_soundManager->SoflanManager, section, 0);
        for (std::size_t bit = 0; bit < discs.size(); ++bit) {
            if (discs[bit])
                feed(discs[bit]->SoflanManager, section, 1 << bit);
        }
    }
}

void NoteManager::CreateNoteList(std::optional<float> startTime)
{
    std::vector<LiveSection> sections = _timeline->Sections();
    sections.front().Mix.StartTime = startTime.value_or(sections.front().Mix.StartTime);

    _cues = {};
    std::vector<float> measureTimes;
    for (int index = 0; index < std::ssize(sections); ++index) {
        AppendTimesInRange(measureTimes, sections[index].Chart->BarLineList, sections[index]);
        AppendCues(_cues, sections[index]);
        for (const Ref<Note>& head : _builder->CreateNotes(sections[index])) {
            for (Ref<Note> note = head; note; note = note->Next)
                note->Section = index;
            _waitingNotes.push_back(head);
        }
    }
    std::ranges::sort(_waitingNotes, {},
                      [](const Ref<Note>& note) { return std::tuple(note->Time, note->Section, note->Data.Id); });
    _soundManager->SetMeasureTimeList(std::move(measureTimes));
    OnCuesBuilt.Invoke();
}

void NoteManager::AddSkillLine(float time)
{
    AddLine(_skillLineBase, time);
}

void NoteManager::AddLine(Ref<BarLine> base, float time)
{
    const Ref<BarLine> line = Clone(base, GetNode());
    line->GetTransform()->SetWorldRotation({});
    line->SetTime(time, _soundManager->SoflanManager);
    line->Initialize(_soundManager);
    line->SetActive(true);
}

Task<> NoteManager::MainLoopAsync()
{
    co_await NextFrame();
    Begin();
    while (!_soundManager->IsFinished()) {
        OnLoopFrame.Invoke();
        MainLoopCore();
        co_await NextFrame();
    }
    _soundManager->SE().Reset();
}

void NoteManager::Begin()
{
    UnloadUnusedAssets(); // done before the song begins, because it takes longer than a frame
    _soundManager->PlayAsync().Forget();
}

void NoteManager::MainLoopCore()
{
    _notesContainer->UpdateColors();
    _inputManager->UpdateStatus();

    const float horizon = _soundManager->SoflanTime + Option::Current().DisplayTime();
    while (!_waitingNotes.empty() && _waitingNotes.front()->SoflanTime < horizon) {
        _waitingNotes.front()->Show();
        Display(_waitingNotes.front());
        _waitingNotes.pop_front();
    }

    // Holds are not judged during a pause, because the player may lift a finger to use the pause menu.
    if (!_soundManager->IsPaused()) {
        _soundManager->SetEffect({});
        for (const Ref<Note>& head : _holdingNotes)
            UpdateHold(head);
        std::erase(_holdingNotes, nullptr); // removes holds that have ended
    }

    for (const Ref<Note>& note : _displayNotes)
        note->UpdateDefault();
    for (const Ref<Note>& note : _holdingNotes)
        note->UpdateHolding(_inputManager->SliderObjectPositionX());

    while (!_displayNotes.empty() && _displayNotes.front()->IsPassedMissTime()) {
        const Ref<Note> missed = _displayNotes.front();
        OnJudged.Invoke(missed, Evaluation::Miss);
        std::erase(_displayNotes, missed);
        missed->Destroy();
    }
}

void NoteManager::Display(Ref<Note> note)
{
    const auto timeOf = [](const Ref<Note>& shown) { return shown->Time; };
    _displayNotes.insert(std::ranges::upper_bound(_displayNotes, note->Time, {}, timeOf), note);
}

void NoteManager::UpdateHold(Ref<Note> head)
{
    if (head->Data.EffectType > 0)
        _soundManager->SetEffect(head->GetEffect());

    const Evaluation evaluation = _inputManager->EvaluateHolding(*head);
    if (evaluation == Evaluation::None)
        return;

    const Ref<Note> point = head->Next;
    OnJudged.Invoke(point, evaluation);
    if (IsConnected(evaluation) && point->Next) {
        head->CopyFrom(*point);
        point->Next = nullptr;
        return point->Destroy();
    }

    OnHoldEnded.Invoke(head);
    if (head->HasLoopSE())
        _soundManager->SE().StopLoop();
    head->Destroy();
}

void NoteManager::FireNote(Ref<Note> note, Evaluation evaluation)
{
    // The handlers of OnJudged may shorten the chain of the note, and may add notes to _displayNotes. So the chain and
    // the list are only used after the call.
    OnJudged.Invoke(note, evaluation);
    std::erase(_displayNotes, note);
    if (!note->Next)
        return note->Destroy();

    note->SetScale(0);
    _holdingNotes.push_back(note);
    OnHoldStarted.Invoke(note);
    if (note->HasLoopSE())
        _soundManager->SE().PlayLoop();
}

void NoteManager::OnEvaluated(Note& note, Evaluation evaluation)
{
    if (!note.IsSlide() || IsConnected(evaluation))
        return;

    const float resumeTime = _soundManager->Time + LiveConfig::Instance().SlideRecoveryTime();
    int effectType = note.Data.EffectType;
    Note* last = &note;
    while (last->Next && last->Next->Time < resumeTime) {
        last = last->Next.Get();
        if (last->Data.EffectType > 0)
            effectType = last->Data.EffectType;
    }

    // The notes after `last` become a new path, which the player can still play. A single note is not enough for a
    // path, unless it is a flick.
    const Ref<Note> head = last->Next;
    if (!head || (head->Data.Direction == 0 && !head->Next))
        return;
    last->Next = nullptr;
    Destroy(last->Line);
    if (head->Data.EffectType == 0)
        head->Data.EffectType = effectType;
    Display(head);
}

Task<> NoteManager::ResetAsync(float time, bool isImmediate)
{
    // Destroys all notes, even those that have not appeared yet, and creates them again below. A mixture of old and new
    // notes could not be linked to chains.
    const auto destroyAll = [](auto& list) {
        for (const Ref<Note>& note : std::exchange(list, {}))
            note->Destroy();
    };
    destroyAll(_waitingNotes);
    destroyAll(_displayNotes);
    destroyAll(_holdingNotes);
    _soundManager->SetEffect({});
    _soundManager->SE().Reset();

    if (isImmediate)
        _soundManager->Rewind(time);
    else
        co_await _soundManager->RewindAsync(time);
    CreateNoteList(isImmediate ? std::optional(time) : std::nullopt);
}

Ref<Note> NoteManager::HeldSlide() const
{
    const auto held = std::ranges::find_if(_holdingNotes, &Note::IsSlide);
    return held == _holdingNotes.end() ? nullptr : *held;
}

NoteManager::Notes NoteManager::GetAllNotes() const
{
    Notes notes;
    for (const Ref<Note>& head : _waitingNotes) {
        for (Ref<Note> note = head; note; note = note->Next)
            notes.push_back(note);
    }
    return notes;
}
