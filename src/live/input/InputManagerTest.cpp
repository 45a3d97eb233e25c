#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/input/Input.h"
#include "engine/input/RawInput.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/input/HitLog.h"
#include "live/input/PlayArea.h"
#include "live/testing/DeskTest.h"

namespace {

using enum NoteType;
using testing::ElementsAre;
using testing::IsEmpty;

using InputManagerTest = DeskTest;

TEST(HitLogTest, EachTouchIsStoredInThreeBytes)
{
    Bytes log;
    AppendToHitLog(log, 10, 0.5f, true);
    AppendToHitLog(log, 123.456f, 0.99f, false);
    AppendToHitLog(log, 61.3f, 0.2656f, true);
    EXPECT_EQ(log, (Bytes{0x06, 0x38, 0x24, 0x3F, 0x13, 0x83, 0x1D, 0x78, 0xEC}));
}

TEST(PlayAreaTest, LiesInTheMiddleOfTheSafeArea)
{
    Option::Current().LaneSize = 0.8f;
    Screen::SetSize(2400, 1080);
    Screen::SetUnsafeMargins({.left = 132});
    EXPECT_NEAR(PlayArea::FromScreen({1266, 540}).x, 0.5f, 1e-5f);
    EXPECT_NEAR(PlayArea::FromScreen({1266 + 960, 540}).x, 1, 1e-5f);
}

TEST_F(InputManagerTest, ATapHitsTheEarliestNoteWithinReach)
{
    Play({{2, Tap1, 1}, {2, Tap1, 1.12f}, {4, Tap1, 2}, {4, Tap2, 3}});
    std::vector<int> empties;
    _input->OnEmptyTouch.Add(_input.Get(), [&](Ref<Lane> lane) { empties.push_back(lane->SoundIndex); });

    TapLaneAt(1.12f, 2);
    TapLaneAt(1.8f, 4);
    TapLaneAt(1.96f, 4);
    TapLaneAt(3, 3.4f);
    Before(3.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 Bad", "1 Miss", "2 Perfect", "3 Miss"));
    EXPECT_THAT(empties, ElementsAre(4, 3));
    EXPECT_EQ(_input->GetLogs().size(), 6u);
}

TEST_F(InputManagerTest, ReleasingAHoldNoteTooEarlyIsAMiss)
{
    const std::vector<NoteData> hold{{1, LongStart, 1, 1}, {2, LongMiddle, 2, 2}, {2, LongEnd, 3}};
    // In each case: the time at which the finger moves to lane 2, the time at which it is lifted, and the expected
    // judgements.
    const std::tuple<float, float, std::vector<std::string>> cases[]{
        {1.5f, 3.5f, {"0 JustPerfect", "1 JustPerfect", "2 JustPerfect"}},
        {1.5f, 2.935f, {"0 JustPerfect", "1 JustPerfect", "2 Great"}},
        {1.5f, 2.5f, {"0 JustPerfect", "1 JustPerfect", "2 Miss"}},
        {1.5f, 1.96f, {"0 JustPerfect", "1 Miss"}},
        {2.1f, 3.5f, {"0 JustPerfect", "1 Good", "2 JustPerfect"}},
        {2.5f, 3.5f, {"0 JustPerfect", "1 Miss"}},
    };
    for (const auto& [moves, lifts, judgements] : cases) {
        Play(hold);
        Before(1);
        Down(1);
        Before(moves);
        Move(2);
        Before(lifts);
        Up(2);
        Before(4);
        EXPECT_EQ(TakeJudgements(), judgements) << moves << " " << lifts;
    }
}

TEST_F(InputManagerTest, EachStrokeInEitherDirectionHitsOneScratchNote)
{
    Play({{0, ScratchLeft, 1},
          {0, ScratchLeft, 1.1f},
          {0, ScratchLeft, 1.2f},
          {6, ScratchRight, 2},
          {6, ScratchRight, 3}});
    Before(0.9f);
    Down(0, 0.1f);
    Before(1);
    for (int frame = 1; frame <= 12; ++frame) {
        Move(0, 0.1f + 0.03f * static_cast<float>(frame <= 6 ? frame : 12 - frame));
        Step();
    }
    Up(0, 0.1f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect"));

    // Neither a tap nor a slow movement counts as a scratch.
    TapLaneAt(2, 6);
    Before(2.9f);
    Down(6);
    for (float height = OnTheKeys; _music->Time < 3.3f; Step())
        Move(6, height += 0.002f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("2 Miss", "3 Miss", "4 Miss"));
}

TEST_F(InputManagerTest, ASlowOrOppositeMovementIsNoFlick)
{
    for (const auto& [lanesPerSecond, judgement] :
         {std::pair(12.f, "0 JustPerfect"), {8.f, "0 Miss"}, {-30.f, "0 Miss"}}) {
        Play({{3, Slide, 1, 0, 2}});
        Before(0.7f);
        Down(3, OnTheSlider);
        Before(1);
        for (float lane = 3; _music->Time < 1.3f; Step())
            Move(lane += lanesPerSecond / 60, OnTheSlider);
        EXPECT_THAT(TakeJudgements(), ElementsAre(judgement)) << lanesPerSecond;
        EXPECT_THAT(_input->GetLogs(), IsEmpty());
    }
}

TEST_F(InputManagerTest, NearbyNotesDecideWhetherATouchMovesTheSlider)
{
    struct Case {
        EvaluationType Mode;
        NoteData Nearby;
        float Lane, Height;
        bool TakesSlider;
    };
    using enum EvaluationType;
    const Case cases[]{
        {Unified, {3, Tap1, 5}, 3, OnTheSlider, true},         {Unified, {3, Tap1, 5}, 3, OnTheKeys, false},
        {Unified, {3, Tap1, 5}, 0.4f, OnTheSlider, false},     {Unified, {3, Tap1, 1}, 3, OnTheSlider, false},
        {Unified, {3, Slide, 1, 0, 1}, 3, OnTheKeys, true},    {Separated, {3, Tap1, 1}, 3, OnTheSlider, true},
        {Separated, {3, Slide, 1, 0, 1}, 3, OnTheKeys, false},
    };
    for (int index = 0; const Case& each : cases) {
        Option::Current().EvaluationType = each.Mode;
        Play({each.Nearby});
        Before(1);
        Down(each.Lane, each.Height);
        Step();
        EXPECT_EQ(_input->IsHoldingSlider(), each.TakesSlider) << index++;
    }
}

TEST_F(InputManagerTest, EachAssistPlaysOnlyNotesOfItsOwnKind)
{
    const std::vector<NoteData> notes{
        {1, LongStart, 1, 1}, {1, LongEnd, 1.5f}, {0, ScratchLeft, 2}, {1, Slide, 3, 4}, {5, Slide, 4, 0, -2}};
    const std::pair<int, std::vector<std::string>> cases[]{
        {8, {"0 JustPerfect", "1 JustPerfect", "2 Miss", "3 JustPerfect", "4 Miss"}},
        {6, {"0 Miss", "2 JustPerfect", "3 JustPerfect", "4 JustPerfect"}},
    };
    for (const auto& [assists, judgements] : cases) {
        AssistOption::Current().SetStatusCode(assists);
        Play(notes);
        Before(5);
        EXPECT_EQ(TakeJudgements(), judgements);
    }
}

TEST_F(InputManagerTest, WideLanesDoNotTakeTouchesFromNeighbouringLanes)
{
    Option::Current().EvaluationRange = 2;
    Play({{2, LongStart, 1, 2}, {3, Tap1, 1}, {2, LongEnd, 1.5f}, {0, ScratchLeft, 2}, {1, Tap1, 2}});
    Before(1);
    Down(2.7f, OnTheKeys, 0);
    Down(2, OnTheKeys, 1);
    Step(2);
    Up(2.7f, OnTheKeys, 0);
    Before(1.8f);
    Up(2, OnTheKeys, 1);
    TapLaneAt(2, 0.7f);
    Before(2.5f);
    EXPECT_THAT(TakeJudgements(),
                ElementsAre("1 JustPerfect", "0 JustPerfect", "2 JustPerfect", "4 JustPerfect", "3 Miss"));
}

TEST_F(InputManagerTest, WithWideLanesATapAndAScratchSideBySideCanBothBeHit)
{
    Option::Current().EvaluationRange = 2;
    Play({{5, Tap1, 1}, {6, ScratchRight, 1}, {5, Tap1, 2}, {6, ScratchRight, 2.06f}});
    for (const float scratchTime : {1.0f, 2.06f}) {
        Before(scratchTime - 0.1f);
        Down(5.8f, OnTheKeys, 0);
        Before(std::floor(scratchTime));
        Down(5, OnTheKeys, 1);
        Before(scratchTime);
        Move(5.8f, OnTheKeys + 0.1f, 0);
        Step();
        Up(5, OnTheKeys, 1);
        Up(5.8f, OnTheKeys + 0.1f, 0);
    }
    // A touch hits the earliest note, or the nearest one when several are due at the same time.
    EXPECT_THAT(TakeJudgements(), ElementsAre("1 JustPerfect", "0 JustPerfect", "2 Perfect", "3 JustPerfect"));
}

TEST_F(InputManagerTest, ANoteHeldThroughAPauseIsStillHeldAfterwards)
{
    for (const bool isKey : {false, true}) {
        Play({{2, LongStart, 1, 1}, {4, LongEnd, 4}});
        Before(1);
        isKey ? RawInput::KeyDown({Key{'f'}}) : Down(2);
        Before(2);
        if (!isKey)
            Move(3);
        Step();
        _music->TogglePause();
        Step(2);
        _music->RewindAsync(std::numeric_limits<float>::max()).Forget();
        StepUntil([this] { return !_music->IsRewinding(); }, 5);
        Before(3);
        if (!isKey)
            Move(4);
        Before(4.5f);
        EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect")) << isKey;
    }
}

// To use the pause menu, the player may have to lift the finger that holds a note. The note is missed only if the
// finger is not back on it when the song goes on.
TEST_F(InputManagerTest, AfterAPauseALiftedFingerMustReturnToItsHeldNote)
{
    for (const bool comesBack : {true, false}) {
        Play({{2, LongStart, 1, 1}, {2, LongEnd, 4}});
        Before(1);
        Down(2);
        Before(2);
        _music->TogglePause();
        Up(2);
        Step(2);
        _music->RewindAsync(std::numeric_limits<float>::max()).Forget();
        Step(5);
        if (comesBack)
            Down(2);
        StepUntil([this] { return !_music->IsRewinding(); }, 5);
        Before(4.5f);
        EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", comesBack ? "1 JustPerfect" : "1 Miss"));
    }
}

TEST_F(InputManagerTest, AfterAPauseThePathFollowsTheFingerOnTheSlider)
{
    Play({{3, Slide, 1, 1}, {5, Slide, 4}});
    Before(1);
    Down(3, OnTheSlider, 1);
    Before(2);
    _music->TogglePause();
    Up(3, OnTheSlider, 1);
    Step(2);
    _music->RewindAsync(std::numeric_limits<float>::max()).Forget();
    Step(5);
    // Finger 2 rests on the keys, so it must not take the slider when the song goes on.
    Down(3.7f, OnTheKeys, 2);
    Step();
    Down(3, OnTheSlider, 1);
    StepUntil([this] { return !_music->IsRewinding(); }, 5);
    Before(3.5f);
    Move(5, OnTheSlider, 1);
    Before(4.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect"));
}

TEST_F(InputManagerTest, WithWideLanesATapBesideASliderPathCanBeHit)
{
    Option::Current().EvaluationRange = 2;
    Play({{2, Tap1, 1}, {3, Slide, 1, 2}, {5, Slide, 2}, {2, Tap1, 3}, {3, Slide, 3, 5}, {5, Slide, 4}});
    Before(1);
    Down(2.9f, OnTheSlider, 0);
    Down(2, OnTheKeys, 1);
    Before(1.5f);
    Move(5, OnTheSlider, 0);
    Before(2.5f);
    Up(5, OnTheSlider, 0);
    Up(2, OnTheKeys, 1);

    // While no finger is on the slider, it moves to the start of the next path by itself. Note 4, the first note of the
    // second path, is there. So note 4 counts as hit before a finger is on the slider.
    Before(3.03f);
    Down(2.1f, OnTheKeys, 0);
    Step();
    Down(3, OnTheSlider, 1);
    Before(3.5f);
    Move(5, OnTheSlider, 1);
    Before(4.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect", "2 JustPerfect", "4 JustPerfect",
                                              "3 Perfect", "5 JustPerfect"));
}

TEST_F(InputManagerTest, AFingerLaidOnTheSliderDuringAPauseCanPlayAPath)
{
    {
        Owner whileItLoads;
        Frame::Hook(FrameStep::Collect, &whileItLoads, [] { Down(1, OnTheSlider); });
        Play({{1, Slide, 1, 1}, {5, Slide, 2}, {4, Tap1, 3}, {1, Slide, 4, 4}, {5, Slide, 5}});
    }
    Before(1.5f);
    Move(5, OnTheSlider);
    Before(2.5f);
    Up(5, OnTheSlider);

    // The next finger hits the note on lane 4, and is lifted during the pause. Then a new finger with the same id, 0,
    // goes down on the slider. The game must not ignore the new finger as if it were still the one that has hit the
    // note.
    Before(3);
    Down(4);
    Step();
    _music->TogglePause();
    Up(4);
    Step(2);
    _music->RewindAsync(std::numeric_limits<float>::max()).Forget();
    Step(5);
    Down(1, OnTheSlider);
    StepUntil([this] { return !_music->IsRewinding(); }, 5);
    Before(4.5f);
    Move(5, OnTheSlider);
    Before(5.5f);
    EXPECT_THAT(TakeJudgements(),
                ElementsAre("0 JustPerfect", "1 JustPerfect", "2 JustPerfect", "3 JustPerfect", "4 JustPerfect"));
}

TEST_F(InputManagerTest, AFingerHoldingARecordCanScratchIt)
{
    Play({{0, StopStart, 1, 1}, {0, StopEnd, 2}, {0, ScratchLeft, 3}});
    Before(1);
    Down(0);
    Before(3);
    Move(0, OnTheKeys + 0.1f);
    Before(3.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect", "2 JustPerfect"));
}

TEST_F(InputManagerTest, KeysWorkByPositionOnEveryKeyboardLayout)
{
    Play({{0, ScratchLeft, 1}, {2, LongStart, 2, 2}, {4, LongEnd, 3}, {2, Slide, 4, 4}, {5, Slide, 5, 0, -1}});
    // On a French keyboard, the Q is in the place where a US keyboard has the A.
    Before(0.99f);
    RawInput::KeyDown({Key{'q'}}, Key{'a'});
    RawInput::KeyUp(Key{'q'}, Key{'a'});

    Before(2);
    RawInput::KeyDown({Key{'f'}});
    Before(2.5f);
    RawInput::KeyDown({.key = Key{'f'}, .isRepeat = true});
    Before(3.1f);
    RawInput::KeyUp(Key{'f'});
    Step(3);
    EXPECT_THAT(Input::Touches(), IsEmpty());

    Before(4);
    RawInput::KeyDown({Key{'r'}});
    Before(4.67f);
    EXPECT_NEAR(_input->SliderPosition(), 4, 0.15f);
    Before(5);
    PressKey(Key{'u'});
    Before(5.5f);
    EXPECT_THAT(TakeJudgements(),
                ElementsAre("0 JustPerfect", "1 JustPerfect", "2 JustPerfect", "3 JustPerfect", "4 JustPerfect"));
}

TEST_F(InputManagerTest, EndingALiveReleasesHeldKeys)
{
    Play({{1, Tap1, 5}});
    RawInput::KeyDown({Key{'f'}});
    RawInput::KeyDown({Key{'r'}});
    Step(2);
    EXPECT_EQ(Input::Touches().size(), 2u);

    Destroy(_input->GetNode()->Parent());
    Step(3);
    EXPECT_THAT(Input::Touches(), IsEmpty());
}

} // namespace
