#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/notes/DoubleLine.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"
#include "live/testing/DeskTest.h"
#include "shared/helpers/CommonValueType.h"

namespace {

using enum NoteType;
using testing::ElementsAre;
using testing::IsEmpty;

class NoteManagerTest : public DeskTest {
protected:
    std::vector<int> IdsOf(const auto& notes) const
    {
        std::vector<int> ids;
        for (const Ref<Note>& note : notes)
            ids.push_back(note->Data.Id);
        return ids;
    }

    template <class T> int ActiveCount() const { return static_cast<int>(_notes->GetNode()->FindAll<T>().size()); }
};

TEST_F(NoteManagerTest, ALineConnectsSimultaneousNotes)
{
    Play({{1, Tap1, 5}, {2, LongStart, 6, 3}, {4, Tap1, 7}, {2, LongEnd, 7}, {5, LongStart, 7.5f}});
    EXPECT_THAT(IdsOf(_notes->WaitingNotes()), ElementsAre(0, 1, 2, 4));
    const NoteManager::Notes all = _notes->GetAllNotes();
    EXPECT_THAT(IdsOf(all), ElementsAre(0, 1, 3, 2, 4));
    EXPECT_EQ(all[0]->DoubleLineId, 0);
    EXPECT_GT(all[2]->DoubleLineId, 0);
    EXPECT_EQ(all[2]->DoubleLineId, all[3]->DoubleLineId);

    Before(4);
    EXPECT_EQ(std::pair(ActiveCount<DoubleLine>(), ActiveCount<NoteLine>()), std::pair(1, 1));
    Before(7.9f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 Miss", "1 Miss", "2 Miss", "4 Miss"));
    EXPECT_EQ(ActiveCount<Note>() + ActiveCount<DoubleLine>() + ActiveCount<NoteLine>(), 0);
}

TEST_F(NoteManagerTest, EverySkinShowsEveryKindOfNote)
{
    const int skins = CommonValueTypeExtensions::GetValue(CommonValueType::LiveNoteDesignCount);
    for (int design = 0; design < skins; ++design) {
        const Ref<NotesContainer> skin = Await(NotesContainer::LoadAsync(Show("<Node/>"), design, 0, 0));
        for (const NoteType type : EnumValues<NoteType>())
            EXPECT_NO_THROW(skin->Get(type)) << design << " " << EnumName(type);
    }
}

TEST_F(NoteManagerTest, MirrorModeReversesLanesRecordsAndFlicks)
{
    Option::Current().Mirror = true;
    Play({{0, ScratchLeft, 6}, {2, Slide, 7, 0, 3}});
    const NoteManager::Notes notes = _notes->GetAllNotes();
    EXPECT_EQ(std::pair(notes[0]->Data.Type, notes[0]->Data.LaneId), std::pair(ScratchRight, 6));
    EXPECT_EQ(std::pair(notes[1]->Data.Direction, notes[1]->Data.LaneId), std::pair(-3, 4));
}

TEST_F(NoteManagerTest, InvalidNotesAreRemovedFromAChart)
{
    constexpr float Never = std::numeric_limits<float>::infinity();
    Play({{7, Tap1, 6},
          {1, NoteType{99}, 6.1f},
          {1, Tap1, Never},
          {3, Slide, 6.2f, 0, 5},
          {1, LongStart, 6.3f, 5},
          {-1, LongEnd, 7},
          {3, Slide, 7.1f, 7, 0, 99},
          {3, Slide, 7.5f}});
    EXPECT_EQ(TakeErrors().size(), 5u);
    EXPECT_THAT(IdsOf(_notes->GetAllNotes()), ElementsAre(4, 6, 7));
    Before(7.9f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("4 Miss", "6 JustPerfect", "7 JustPerfect"));
}

TEST_F(NoteManagerTest, AnInvalidLinkDoesNotRemoveItsNote)
{
    Play({{3, Slide, 5, 1}, {3, Slide, 5.5f, 2}, {3, Slide, 6, 1}, {1, LongStart, 6.5f, 99}, {2, Tap1, 7}});
    EXPECT_THAT(IdsOf(_notes->GetAllNotes()), ElementsAre(0, 1, 2, 3, 4));
    Before(7.9f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 JustPerfect", "2 JustPerfect", "3 Miss", "4 Miss"));
}

TEST_F(NoteManagerTest, AScrollStopHaltsOnlyKeyNotes)
{
    Option::Current().NoteSpeed = 9;
    LiveSection song = Song({{3, Tap1, 4.5f}, {0, ScratchLeft, 4.5f}});
    song.Chart->SoflanDataList = {{3, 0, 0}, {4, 1, 0}};
    Play({song});
    const NoteManager::Notes notes = _notes->GetAllNotes();
    const auto heights = [&] {
        return std::pair(notes[0]->GetTransform()->LocalPosition().y, notes[1]->GetTransform()->LocalPosition().y);
    };

    Before(1.45f);
    EXPECT_THAT(_notes->DisplayNotes(), IsEmpty());
    Before(2.9f);
    EXPECT_EQ(notes[0]->GetColor().r, Option::DefaultPreBackColor);
    EXPECT_EQ(notes[1]->GetColor().r, 1);
    Before(3.2f);
    const auto [key, record] = heights();
    Before(3.8f);
    EXPECT_EQ(heights().first, key);
    EXPECT_LT(heights().second, record);
    EXPECT_EQ(notes[0]->GetColor().r, 1);

    AssistOption::Current().DisableSoflan = true;
    Play({song});
    Before(5);
    EXPECT_EQ(_music->SoflanTime, _music->Time);
}

TEST_F(NoteManagerTest, AMissedSliderPathCanBeResumedLater)
{
    // No finger moves the slider. It only moves to the start of each path by itself, and then stays on that lane.
    Play({{1, Slide, 1, 1, 0, 1},
          {4, Slide, 2, 2},    // missed, because the slider is still on lane 1
          {4, Slide, 2.3f, 3}, // removed without a judgement, because it is due too soon after the miss
          {5, Slide, 3, 4},    // a new path begins here, so the slider moves to lane 5
          {5, Slide, 4, 5},
          {1, Slide, 5, 6}, // missed, because the slider is still on lane 5
          {1, Slide, 6}});  // removed without a judgement, because a single note is not enough for a new path
    Before(7);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 JustPerfect", "1 Miss", "3 JustPerfect", "4 JustPerfect", "5 Miss"));
    EXPECT_EQ(ActiveCount<Note>() + ActiveCount<NoteLine>(), 0);
}

TEST_F(NoteManagerTest, AfterARestartEveryNoteAppearsExactlyOnce)
{
    Option::Current().NoteSpeed = 11;
    Play({{1, Tap1, 1}, {2, LongStart, 2, 2}, {2, LongEnd, 4}, {3, Tap1, 3.2f}, {4, Tap1, 5}, {5, Tap1, 7}});
    Before(2);
    Down(2);
    Before(3);
    Await(_notes->ResetAsync(0, false));
    EXPECT_LT(_music->Time, 0.05f);
    EXPECT_EQ(_music->MeasureTimeList().size(), 4u);
    EXPECT_THAT(_notes->HoldingNotes(), IsEmpty());
    TakeJudgements();
    Before(5.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 Miss", "1 Miss", "3 Miss", "4 Miss"));

    Await(_notes->ResetAsync(2.5f, true));
    Before(7.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("3 Miss", "4 Miss", "5 Miss"));
}

TEST_F(NoteManagerTest, JumpingBackRestoresNoteChainsAndLines)
{
    Option::Current().NoteSpeed = 12;
    Play({{3, Slide, 3, 1}, {4, Slide, 6, 2}, {5, Slide, 7}});
    Before(0.5f);
    Await(_notes->ResetAsync(4, true));
    Step(2);
    Await(_notes->ResetAsync(1, true));
    EXPECT_THAT(IdsOf(_notes->WaitingNotes()), ElementsAre(0));
    EXPECT_THAT(IdsOf(_notes->GetAllNotes()), ElementsAre(0, 1, 2));

    Play({{1, LongStart, 2, 1}, {1, LongEnd, 4}, {5, Tap1, 4}});
    Before(1.8f);
    Await(_notes->ResetAsync(0, false));
    const NoteManager::Notes all = _notes->GetAllNotes();
    ASSERT_THAT(IdsOf(all), ElementsAre(0, 1, 2));
    EXPECT_EQ(all[1]->DoubleLineId, all[2]->DoubleLineId);
    EXPECT_TRUE(all[2]->DoubleLine && all[2]->DoubleLine->Target1 && all[2]->DoubleLine->Target2);

    // A reset must also destroy lines that were never shown, such as the DoubleLine of the previous reset. So only
    // the new DoubleLine and the template are left.
    Await(_notes->ResetAsync(0, true));
    EXPECT_EQ(_notes->GetNode()->FindAll<DoubleLine>(WithInactive).size(), 2u);
}

TEST_F(NoteManagerTest, RewindingForARetryDoesNotDuplicateNotes)
{
    // The scroll time rises to 3, falls to 1 and rises again. The note is due at scroll time 4.
    LiveSection song = Song({{1, Tap1, 8}}, 9);
    song.Chart->SoflanDataList = {{3, -1, 0}, {5, 1, 0}};
    Option::Current().NoteSpeed = 12;
    Play({song});
    Before(5);
    Option::Current().NoteSpeed = 10;
    Await(_notes->ResetAsync(0, false));
    Before(8.5f);
    EXPECT_THAT(TakeJudgements(), ElementsAre("0 Miss"));
}

} // namespace
