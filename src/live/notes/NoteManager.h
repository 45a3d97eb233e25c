#pragma once

#include "live/notes/NoteBuilder.h"
#include "live/rules/IEvaluated.h"

class BarLine;
class Disc;
class InputManager;
class LiveTimeline;

// The times, on the live's clock, at which the stage does something.
struct LiveCues {
    std::vector<float> SkillTimes;
    std::vector<float> RhythmTimes;
    std::vector<std::pair<float, int>> AudienceData;
    std::vector<float> ClubItemTriggers;
};

// The notes of a live, and its loop. A note waits, is displayed, and is then hit, held or missed; only the heads of
// chains stand in the three lists.
class NoteManager : public Component, public IEvaluated {
public:
    using Notes = std::vector<Ref<Note>>;

    // The presenter scores it, and then tells the listeners, of which this is one.
    Event<Ref<Note>, Evaluation> OnJudged;
    // With the head, which is destroyed right after the end. A reset ends holds without a word.
    Event<Ref<Note>> OnHoldStarted;
    Event<Ref<Note>> OnHoldEnded;
    // After the first build and after every reset.
    Event<> OnCuesBuilt;
    // In each frame of MainLoopAsync, before the notes move.
    Event<> OnLoopFrame;

    // Loads the skin while the songs are loading, and makes the notes.
    Task<> InitializeAsync(Task<std::shared_ptr<LiveTimeline>> timeline);
    void AddSkillLine(float time);

    // Starts the music and is done when that has ended.
    Task<> MainLoopAsync();
    // For a loop of one's own: the start, and one frame.
    void Begin();
    void MainLoopCore();
    // Puts the live back to that time: at once, and without the notes before it, or by winding the clock back.
    Task<> ResetAsync(float time, bool isImmediate);

    // A displayed note has been hit.
    void FireNote(Ref<Note> note, Evaluation evaluation);
    // A slider path that has broken can be taken up again a little later.
    void OnEvaluated(Note& note, Evaluation evaluation) override;

    // The first two are in the order of time.
    const std::deque<Ref<Note>>& WaitingNotes() const { return _waitingNotes; }
    const Notes& DisplayNotes() const { return _displayNotes; }
    const Notes& HoldingNotes() const { return _holdingNotes; }
    // The slider path that is being held, if any.
    Ref<Note> HeldSlide() const;
    // The waiting notes, each followed by the rest of its chain.
    Notes GetAllNotes() const;
    const LiveTimeline& Timeline() const { return *_timeline; }
    const LiveCues& Cues() const { return _cues; }

private:
    void BuildScrollMaps();
    // From `startTime` on, or from the timeline's own start.
    void CreateNoteList(std::optional<float> startTime = {});
    void AddLine(Ref<BarLine> base, float time);
    void Display(Ref<Note> note);
    // Destroys the head when the hold has ended.
    void UpdateHold(Ref<Note> head);

    // What is optional is named by the place of use.
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Wired<InputManager> _inputManager{this, "_inputManager", Optional};
    Wired<Disc> _leftDisc{this, "leftDisc", Optional};
    Wired<Disc> _rightDisc{this, "rightDisc", Optional};
    Wired<::DoubleLine> _doubleLineBase{this, "doubleLineBase"};
    Wired<BarLine> _barLineBase{this, "_barLineBase"};
    Wired<BarLine> _skillLineBase{this, "_skillLineBase"};
    Wired<Sprite> _preloadMaterialRenderer{this, "_preloadMaterialRenderer"};

    Ref<NotesContainer> _notesContainer;
    std::shared_ptr<const LiveTimeline> _timeline;
    std::optional<NoteBuilder> _builder;
    LiveCues _cues;
    std::deque<Ref<Note>> _waitingNotes;
    Notes _displayNotes;
    Notes _holdingNotes;
};
