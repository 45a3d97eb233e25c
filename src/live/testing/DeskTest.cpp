#include "live/testing/DeskTest.h"

#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/input/RawInput.h"
#include "engine/layout/Layouts.h"
#include "live/input/PlayArea.h"

namespace {

Vector2 PixelOf(float lane, float height)
{
    return PlayArea::ToScreen({PlayArea::XOfLane(lane), height});
}

} // namespace

LiveSection DeskTest::Song(std::vector<NoteData> notes, float seconds, float level)
{
    static int songCount = 0;
    const std::string name = fmt::format("music/test_{}", ++songCount);
    const int lengthMs = static_cast<int>(seconds * 1000);
    TestSounds::InstallSheet(name, {{.Level = level, .LengthMs = lengthMs}});

    const auto chart = std::make_shared<Shared::Objects::ChartData>();
    chart->NoteDataList = std::move(notes);
    for (float time = 0; time < seconds; time += 2)
        chart->BarLineList.push_back(time);
    chart->OnAfterDeserialize();
    chart->Acb = CueSheets::Open(name);
    chart->FillEmptyCommonData(lengthMs);
    return {{.MusicPrimaryKey = 1, .StartTimeBpm = 120, .EndTime = seconds, .EndTimeBpm = 120}, chart};
}

void DeskTest::Play(std::vector<LiveSection> sections)
{
    Destroy(_desk);
    RawInput::CancelAll();
    _judgements.clear();
    _desk = Instantiate(Layouts::Parse(R"(
        <World>
          <SoundManager name="music"/>
          <InputManager name="input"><with><KeyboardFingers _inputManager="@input" _noteManager="@notes"/></with></InputManager>
          <NoteManager name="notes" _soundManager="@music" _inputManager="@input"/>
        </World>)"));
    _music = _desk->Find<SoundManager>();
    _notes = _desk->Find<NoteManager>();
    _input = _desk->Find<InputManager>();
    _notes->OnJudged.Add(_notes.Get(), [this](Ref<Note> note, Evaluation evaluation) {
        _judgements.push_back(fmt::format("{} {}", note->Data.Id, EnumName(evaluation)));
        _music->OnEvaluated(*note, evaluation);
        _notes->OnEvaluated(*note, evaluation);
    });

    _music->Initialize();
    Await(_notes->InitializeAsync(DoneTask(std::make_shared<LiveTimeline>(std::move(sections)))));
    _notes->MainLoopAsync().Forget();
}

void DeskTest::Before(float time)
{
    StepUntil([&] { return _music->Time + 1.5f / 60 >= time; }, 200);
}

void DeskTest::Down(float lane, float height, int finger)
{
    RawInput::FingerDown(finger, PixelOf(lane, height));
}

void DeskTest::Move(float lane, float height, int finger)
{
    RawInput::FingerMove(finger, PixelOf(lane, height));
}

void DeskTest::Up(float lane, float height, int finger)
{
    RawInput::FingerUp(finger, PixelOf(lane, height));
}

void DeskTest::TapLaneAt(float time, float lane)
{
    Before(time);
    Down(lane);
    Up(lane);
    Step(2);
}
