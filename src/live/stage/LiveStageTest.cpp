#include "core/Places.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/movie/Movie.h"
#include "engine/movie/testing/TestMovie.h"
#include "features/events/raid/RaidBossCharacter.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"
#include "live/sound/SoundManager.h"
#include "live/stage/AudienceManager.h"
#include "live/stage/LiveCharacterManager.h"
#include "live/stage/LiveClubItemManager.h"
#include "live/stage/LiveMovieManager.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/MusicMaster.h"
#include "net/testing/LoggedInTest.h"

using SDPose = ClubCharacter::SDPose;

namespace {

// The tests set the song's clock by hand. A bar lasts two seconds.
class LiveStageTest : public LoggedInTest {
protected:
    LiveStageTest()
    {
        _song->SetMeasureTimeList({0, 2, 4, 6, 8, 10});
        _dancers->SetCharacters(_club->Characters(), _model, _song);
    }

    void GoTo(float time)
    {
        _song->Time = time;
        _song->UpdateMeasurePosition(time);
        Step();
    }

    static Ref<Note> NoteOf(NoteType type, Ref<Note> next = {})
    {
        const Ref<Note> note = Make<Note>();
        note->Data.Type = type;
        note->Next = next;
        return note;
    }

    void Judge(Ref<Note> note, Evaluation evaluation = Evaluation::Perfect)
    {
        _model->AddScore({note->Data.Type}, evaluation, 1, false);
        _dancers->OnEvaluated(*note, evaluation);
    }

    int CountPlaying(std::string_view clip) const
    {
        return int(std::ranges::count_if(_club->Characters(), [&](Ref<ClubCharacter> dancer) {
            return dancer->GetNode()->Get<ClipPlayer>()->IsPlaying(clip);
        }));
    }

    const Ref<SoundManager> _song = Node::NewInactive()->Add<SoundManager>();
    const Ref<ClubBackgroundModule> _club = Await(ClubBackgroundModule::GetInstanceAsync());
    const Ref<LiveCharacterManager> _dancers = Instantiate(Layouts::Load<LiveCharacterManager>("LiveCharacterManager"));
    const std::shared_ptr<LiveModel> _model =
        std::make_shared<LiveModel>(*LiveStartInfo::CreateMock(false), std::vector<LiveSkillModel>(), LivePasses());
};

TEST_F(LiveStageTest, SimultaneousNotesMakeOneDancerJump)
{
    Judge(NoteOf(NoteType::Tap1));
    EXPECT_EQ(CountPlaying("Jump"), 0);
    for (const int group : {1, 1, 2}) {
        const Ref<Note> note = NoteOf(NoteType::Tap1);
        note->DoubleLineId = group;
        Judge(note);
    }
    EXPECT_EQ(CountPlaying("Jump"), 2);
}

TEST_F(LiveStageTest, DancersAreReleasedWhenTheirHeldNoteEnds)
{
    const auto reachEnd = [&](Ref<Note> middle) {
        Judge(middle);
        EXPECT_EQ(CountPlaying("Long_m"), 1);
        Judge(middle->Next);
    };
    const auto breakOff = [&](Ref<Note> middle) { Judge(middle, Evaluation::Miss); };
    const auto retry = [&](Ref<Note>) { _dancers->Reset(); };

    // Each way to end a hold is tried four times. If the dancer were not released, there would soon be no free dancer
    // left, and the test would fail.
    for (const std::function<void(Ref<Note>)>& end :
         std::vector<std::function<void(Ref<Note>)>>{reachEnd, breakOff, retry}) {
        for (int hold = 0; hold < 4; ++hold) {
            const Ref<Note> middle = NoteOf(NoteType::LongMiddle, NoteOf(NoteType::LongEnd));
            Judge(NoteOf(NoteType::LongStart, middle));
            StepSeconds(0.2f);
            ASSERT_EQ(CountPlaying("Long_m"), 1);
            end(middle);
            ASSERT_EQ(CountPlaying("Long_m"), 0);
        }
    }
}

TEST_F(LiveStageTest, ALongComboMakesTheDancersDance)
{
    while (_model->Combo() < _model->EffectTriggerComboCount())
        Judge(NoteOf(NoteType::Tap1));
    StepSeconds(1);
    EXPECT_EQ(CountPlaying("Good"), 4);

    while (!_model->IsDanger())
        Judge(NoteOf(NoteType::Tap1), Evaluation::Miss);
    EXPECT_EQ(CountPlaying("Good"), 0);
    EXPECT_EQ(_club->Characters()[1]->CurrentPose(), SDPose::Bad);

    _model->AddHP(500);
    _dancers->OnRecover();
    EXPECT_EQ(_club->Characters()[1]->CurrentPose(), SDPose::Normal);
}

TEST_F(LiveStageTest, DancersBounceJustBeforeTheBeat)
{
    for (int run = 0; run < 2; ++run) {
        _dancers->SetRhythmTimes({1});
        GoTo(0.9f);
        EXPECT_EQ(CountPlaying("Rhythm"), 0);
        GoTo(0.92f);
        EXPECT_EQ(CountPlaying("Rhythm"), 4);
        StepSeconds(0.5f);
        _dancers->Reset();
    }
}

TEST_F(LiveStageTest, TheChartSwitchesAClubItemsEffectOnAndOff)
{
    Await(_club->AddAsync(42, Shared::Objects::ClubItem::CreatePerfectClubItem(1042, false), true));
    const Ref<Node> effect = _club->Objects().at(0)->GetNode()->Child(1);
    LiveClubItemManager items(*_club, _song);
    items.SetTriggers({1, 2, 3, 4});

    for (const auto [time, isOn] : {std::pair(0.5f, false), {1.5f, true}, {3.5f, true}}) {
        GoTo(time);
        items.Update();
        EXPECT_EQ(effect->IsActive(), isOn) << time;
    }
    items.SetTriggers({1, 2, 3, 4});
    EXPECT_FALSE(effect->IsActive());

    // When a live is closed, the next screen may remove items before the live has been destroyed.
    _club->Remove(42);
    GoTo(4.5f);
    items.Update();
}

TEST_F(LiveStageTest, TheCrowdMovesInTimeWithTheMusic)
{
    const Ref<AudienceManager> crowd = Instantiate(Layouts::Load<AudienceManager>("AudienceManager"));
    crowd->SetData({{1, 21}, {1, 990}, {1, -15}}, _song);
    for (int frame = 0; frame < 40; ++frame)
        GoTo(2.5f);

    for (const Ref<ClipPlayer>& figure : crowd->GetNode()->FindAll<ClipPlayer>()) {
        ASSERT_TRUE(figure->IsPlaying("Bounce"));
        EXPECT_NEAR(figure->State("Bounce")->NormalizedTime(), 0.25f, 0.07f);
    }
}

TEST_F(LiveStageTest, TheBossIsDamagedOnlyWhenTheShotArrives)
{
    Await(_dancers->BeginRaidAsync(RaidBossMaster::First()));
    const Ref<ClipPlayer> boss = _dancers->GetNode()->Find<RaidBossCharacter>()->GetNode()->Get<ClipPlayer>();
    GoTo(1);
    Judge(NoteOf(NoteType::Tap1));
    Judge(NoteOf(NoteType::Tap1));
    EXPECT_EQ(_dancers->GetNode()->FindAll<RaidBossAttackEffect>().size(), 1);

    StepSeconds(0.65f);
    EXPECT_FALSE(boss->IsPlaying("Damage"));
    StepSeconds(0.1f);
    EXPECT_TRUE(boss->IsPlaying("Damage"));
}

TEST_F(LiveStageTest, AMovieStaysInTimeWithTheSong)
{
    Clock::SetTargetRate(30);
    WriteTestMovie(Places::Persistent() / MusicMaster::First()->MoviePath(), 3);
    const Ref<LiveMovieManager> manager = Instantiate(Layouts::Load<LiveMovieManager>("LiveMovieManager"));
    ASSERT_TRUE(Await(manager->InitializeAsync(MusicMaster::First(), _song), 5));
    const Ref<Movie> movie = manager->GetNode()->Find<Movie>();
    for (int frame = 1; frame <= 60; ++frame) {
        const std::int64_t before = movie->TimeUs();
        GoTo(static_cast<float>(frame) / 30);
        if (frame > 10)
            EXPECT_NEAR(static_cast<double>(movie->TimeUs() - before), 1e6 / 30, 1000) << frame;
    }

    Clock::SetTargetRate(60);
    GoTo(2 + 1.0f / 60 + 0.01f);
    const std::int64_t before = movie->TimeUs();
    Step();
    EXPECT_NEAR(static_cast<double>(movie->TimeUs() - before), 2e6 / 60, 1000)
        << "a movie that is 10 ms late must catch up by one frame";
}

TEST_F(LiveStageTest, AMissingMovieIsSkipped)
{
    const Ref<LiveMovieManager> movie = Instantiate(Layouts::Load<LiveMovieManager>("LiveMovieManager"));
    EXPECT_FALSE(Await(movie->InitializeAsync(MusicMaster::First(), _song), 1));
    EXPECT_FALSE(movie->GetNode()->IsActive());
    TakeErrors();
}

} // namespace
