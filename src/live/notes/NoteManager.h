#pragma once

#include "live/notes/NoteBuilder.h"
#include "live/rules/IEvaluated.h"

class BarLine;
class Disc;
class InputManager;
class LiveTimeline;

// The times at which something happens on the stage, such as a movement of the audience. In seconds on the live's
// clock.
struct LiveCues {
    std::vector<float> SkillTimes;
    std::vector<float> RhythmTimes;
    std::vector<std::pair<float, int>> AudienceData;
    std::vector<float> ClubItemTriggers;
};

// Holds the notes of a live and runs its main loop. A note first waits, is then displayed, and is then hit, held or
// missed. There is one list each for waiting, displayed and held notes. Of each chain, the lists contain only the head.
// The other notes of the chain follow through Note::Next.
class NoteManager : public Component, public IEvaluated {
public:
    using Notes = std::vector<Ref<Note>>;

    // Raised when a note has been judged. LiveMainPresenter handles this event: it updates the score, and then informs
    // all IEvaluated listeners, including this class.
    Event<Ref<Note>, Evaluation> OnJudged;
    // Both events pass the head of the chain. The head is destroyed right after OnHoldEnded. When a hold ends because
    // of a reset, OnHoldEnded is not raised.
    Event<Ref<Note>> OnHoldStarted;
    Event<Ref<Note>> OnHoldEnded;
    // Raised when Cues() is ready: at the start, and again after every reset.
    Event<> OnCuesBuilt;
    // Raised in each frame of MainLoopAsync, before the notes move.
    Event<> OnLoopFrame;

    // Loads the skin while `timeline` loads the songs, and then creates the notes.
    Task<> InitializeAsync(Task<std::shared_ptr<LiveTimeline>> timeline);
    void AddSkillLine(float time);

    // Starts the music, and ends when the music has ended.
    Task<> MainLoopAsync();
    // For a main loop outside this class, as in TrainingLiveManager: call Begin() once, and then MainLoopCore() in each
    // frame.
    void Begin();
    void MainLoopCore();
    // Starts the live again from this time. With `isImmediate`, the music jumps there, and only the notes from there on
    // are created. Otherwise the clock winds back gradually, and all notes of the live are created. `time` should then
    // be 0, because all notes before `time` would be missed.
    Task<> ResetAsync(float time, bool isImmediate);

    // Call it when a displayed note has been hit. It raises OnJudged. A single note is then destroyed, and the head of
    // a chain becomes a held note.
    void FireNote(Ref<Note> note, Evaluation evaluation);
    // When the player misses a point of a slider path, displays the rest of the path as a new one, so that the player
    // can continue there.
    void OnEvaluated(Note& note, Evaluation evaluation) override;

    // The waiting and the displayed notes are sorted by time.
    const std::deque<Ref<Note>>& WaitingNotes() const { return _waitingNotes; }
    const Notes& DisplayNotes() const { return _displayNotes; }
    const Notes& HoldingNotes() const { return _holdingNotes; }
    // Null while no slider path is held.
    Ref<Note> HeldSlide() const;
    // Despite its name, returns only the notes that have not been displayed yet. The head of each chain is followed by
    // the other notes of the chain.
    Notes GetAllNotes() const;
    const LiveTimeline& Timeline() const { return *_timeline; }
    const LiveCues& Cues() const { return _cues; }

private:
    void BuildScrollMaps();
    // Creates the notes from `startTime` on. When `startTime` is empty, creates all notes of the timeline.
    void CreateNoteList(std::optional<float> startTime = {});
    void AddLine(Ref<BarLine> base, float time);
    void Display(Ref<Note> note);
    // Judges the next note of a chain that is being held. Destroys the head when the hold has ended.
    void UpdateHold(Ref<Note> head);

    // The optional components are not part of this layout. They are set by the layout that contains this one.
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
