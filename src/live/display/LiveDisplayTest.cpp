#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "engine/graphics/world/Sprite.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "engine/text/Markup.h"
#include "features/medley/DJBoothLive.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/display/EvaluationView.h"
#include "live/display/EvaluationViewItem.h"
#include "live/display/HPView.h"
#include "live/display/LiveLaneView.h"
#include "live/display/LiveMusicInfoAnimation.h"
#include "live/display/NotesDesignPreview.h"
#include "live/display/PreviewNoteManager.h"
#include "live/display/ScoreView.h"
#include "live/display/TapEffectManager.h"
#include "live/input/TouchView.h"
#include "live/notes/NotesContainer.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "net/testing/LoggedInTest.h"

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;

namespace {

class LiveDisplayTest : public LoggedInTest {
protected:
    template <class T> Ref<T> Part() const { return _scene->Find<T>(WithInactive); }

    Ref<Note> NoteOn(int laneId, NoteType type, int direction = 0)
    {
        const Ref<Node> lanes = Part<PreviewNoteManager>()->GetNode();
        const Ref<NotesContainer> skin = Await(NotesContainer::LoadAsync(lanes, 0, 0, 0));
        const Ref<Note> note = skin->CreateNote({.LaneId = laneId, .Type = type, .Direction = direction}, lanes);
        note->Initialize(*skin, nullptr, note);
        note->GetRect()->SetLocalPosition(note->Lane->Position->From);
        return note;
    }

    Vector2 OnScreen(Ref<Component> thing) const
    {
        return Part<Camera>()->ToScreen(thing->GetRect()->WorldPosition()) / Screen::Size();
    }

    const Ref<Node> _scene = Instantiate(Layouts::Parse(R"(
        <Canvas>
          <World>
            <Camera layout="ClubCamera"/>
            <LiveLaneView name="lanes" _leftDisc="@left" _rightDisc="@right">
              <Node name="left" layout="Turntable"/><Node name="right" layout="Turntable"/>
              <PreviewNoteManager _laneView="@lanes"/><TapEffectManager/>
            </LiveLaneView>
            <EvaluationView/><TouchView/>
          </World>
          <ScoreView/><HPView/><NotesDesignPreview/>
        </Canvas>)"));
};

TEST_F(LiveDisplayTest, LanesAreDrawnWhereTheyAreTouched)
{
    Option& option = Option::Current();
    for (const auto [size, lift] : {std::pair(1.0f, 0), {0.6f, 0}, {1.0f, 10}, {1.2f, 20}}) {
        option.LaneSize = size;
        option.LaneLift = lift;
        Part<LiveLaneView>()->UpdateView();
        for (const int laneId : {0, 3, 5}) {
            const Ref<Note> note = NoteOn(laneId, NoteType::Tap1);
            EXPECT_NEAR(OnScreen(note).x - 0.5f, (note->Lane->CenterX - 0.5f) * option.TapScale(), 0.02f)
                << size << " " << lift;
        }
    }
}

TEST_F(LiveDisplayTest, KeysAndSliderHaveSeparateTouchAreas)
{
    Option& option = Option::Current();
    const Ref<LiveLaneView> lanes = Part<LiveLaneView>();
    const auto heightOf = [this](Vector3 point) { return Part<Camera>()->ToScreen(point).y / Screen::Size().y; };
    for (option.LaneSize = 0.6f; option.LaneSize < 1.25f; option.LaneSize += 0.2f) {
        for (option.LaneLift = 0; option.LaneLift <= 20; ++option.LaneLift) {
            lanes->UpdateView();
            for (const Ref<Sprite>& slot : lanes->GetNode()->FindAll<Sprite>()) {
                if (slot->GetPicture() == Picture::Load("live/sheet/slot"))
                    EXPECT_GT(heightOf(slot->GetTransform()->ToWorld({0, -slot->Size().y / 2, 0})),
                              option.TapSlideBorder())
                        << option.LaneSize << " " << option.LaneLift;
            }
            EXPECT_LT(heightOf(lanes->PointOfSlider(3)), option.TapSlideBorder() - 0.02f) << option.LaneLift;
        }
    }
}

TEST_F(LiveDisplayTest, TheScoreMeterStacksAllMembersScores)
{
    const Ref<ScoreView> view = Part<ScoreView>();
    view->Initialize(false, false);
    view->MultiData = std::make_shared<MultiScoreData>(1000);
    ScoreRank rank{};
    view->OnScoreRankChanged().Subscribe(view.Get(), [&rank](ScoreRank changed) { rank = changed; });

    for (const auto [slot, score] : {std::pair(2, 350), {0, 700}, {4, 999}, {-1, 999}})
        view->UpdateForMulti(slot, score);

    std::vector<float> edges;
    std::vector<Color> colors;
    for (const Ref<Image>& image : view->GetNode()->FindAll<Image>()) {
        if (image->GetPicture() != Picture::Load("live/sheet/white") || image->GetRect()->Width() <= 0)
            continue;
        edges.insert(edges.end(), {image->GetRect()->AnchorMin().x, image->GetRect()->AnchorMax().x});
        colors.push_back(image->GetColor());
    }
    EXPECT_THAT(edges, ElementsAre(0, FloatNear(0.5f, 1e-4f), FloatNear(0.5f, 1e-4f), FloatNear(0.75f, 1e-4f)));
    EXPECT_THAT(colors, ElementsAre(MultiLiveConsts::PlayerTextColor[0], MultiLiveConsts::PlayerTextColor[2]));
    EXPECT_EQ(rank, ScoreRank::S);
}

TEST_F(LiveDisplayTest, TheTechnicalScoreIsShownInARoom)
{
    const Ref<ScoreView> view = Part<ScoreView>();
    view->Initialize(false, true);
    view->MultiData = std::make_shared<MultiScoreData>(1000);
    LiveModel model(*LiveStartInfo::CreateMock(false), {}, {.HasLivePass = true});
    model.AddScore({NoteType::Tap1}, Evaluation::JustPerfect, 1, false);
    view->UpdateView(model, 0);
    const auto digits = Named("technicalScore")->FindAll<Image>();
    EXPECT_EQ(std::ranges::count_if(digits, [](const Ref<Image>& digit) { return digit->IsEnabled(); }),
              std::ssize(std::to_string(model.TechnicalScore())));
    EXPECT_GT(model.TechnicalScore(), 9);
}

TEST_F(LiveDisplayTest, LifeAboveAThousandFillsASecondBar)
{
    const Ref<HPView> view = Part<HPView>();
    const auto widths = [&] {
        return std::pair(view->GetNode()->Child(1)->GetRect()->Width(), view->GetNode()->Child(2)->GetRect()->Width());
    };
    view->UpdateView(1500, false);
    EXPECT_EQ(widths(), std::pair(310.0f, 155.0f));
    view->UpdateView(100, true);
    StepSeconds(0.3f);
    EXPECT_EQ(widths(), std::pair(31.0f, 0.0f));
    view->UpdateView(500, false);
    EXPECT_EQ(view->GetNode()->Child(1)->Get<Image>()->Alpha(), 1);
}

TEST_F(LiveDisplayTest, ANewJudgementReplacesTheOldJudgement)
{
    const Ref<EvaluationView> view = Part<EvaluationView>();
    view->Initialize(std::make_shared<LiveModel>(*LiveStartInfo::CreateMock(false), std::vector<LiveSkillModel>(),
                                                 LivePasses{.HasLivePass = true}));
    const auto shown = [&] {
        std::vector<std::shared_ptr<Picture>> pictures;
        for (const Ref<Sprite>& sprite : view->GetNode()->FindAll<Sprite>()) {
            if (sprite->GetPicture())
                pictures.push_back(sprite->GetPicture());
        }
        return pictures;
    };
    const auto word = [](std::string name) { return Picture::Load("live/sheet/" + name); };

    view->OnEvaluated(*NoteOn(1, NoteType::Tap1), Evaluation::Miss);
    view->OnEvaluated(*NoteOn(5, NoteType::Tap1), Evaluation::Great);
    EXPECT_THAT(shown(), ElementsAre(word("great"), word("slow")));

    Option::Current().EvaluationViewType = EvaluationViewType::EachLane;
    AssistOption::Current().Scratch = true;
    view->OnEvaluated(*NoteOn(0, NoteType::ScratchLeft), Evaluation::JustPerfect);
    EXPECT_THAT(shown(), ElementsAre(word("great"), word("slow"), word("auto")));
}

TEST_F(LiveDisplayTest, AJudgementTextAppearsAboveItsLane)
{
    const Ref<EvaluationView> view = Part<EvaluationView>();
    view->Initialize(
        std::make_shared<LiveModel>(*LiveStartInfo::CreateMock(false), std::vector<LiveSkillModel>(), LivePasses()));
    Option& option = Option::Current();
    option.EvaluationViewType = EvaluationViewType::EachLane;
    for (const auto [size, lift] : {std::pair(1.0f, 0), {1.2f, 0}, {0.6f, 20}, {1.2f, 20}}) {
        option.LaneSize = size;
        option.LaneLift = lift;
        Part<LiveLaneView>()->UpdateView();
        for (const int laneId : {0, 1, 5}) {
            for (const Ref<Node>& former : view->GetNode()->Children())
                former->SetActive(false);
            const Ref<Note> note = NoteOn(laneId, NoteType::Tap1);
            view->OnEvaluated(*note, Evaluation::Perfect);
            constexpr float HalfWord = 0.062f;
            EXPECT_NEAR(OnScreen(view->GetNode()->Find<EvaluationViewItem>()).x, std::max(HalfWord, OnScreen(note).x),
                        0.02f)
                << size << " " << lift << " " << laneId;
        }
        // The judgement above lane 4 must not remove the judgement above lane 5, whose time is not over yet.
        view->OnEvaluated(*NoteOn(4, NoteType::Tap1), Evaluation::Perfect);
        EXPECT_EQ(view->GetNode()->FindAll<EvaluationViewItem>().size(), 2) << size << " " << lift;
    }
}

TEST_F(LiveDisplayTest, TheComboCounterDoesNotHideApproachingNotes)
{
    const Ref<EvaluationView> view = Part<EvaluationView>();
    view->Initialize(
        std::make_shared<LiveModel>(*LiveStartInfo::CreateMock(false), std::vector<LiveSkillModel>(), LivePasses()));
    const Ref<Note> note = NoteOn(3, NoteType::Tap1);
    const Ref<Note> coming = NoteOn(3, NoteType::Tap1);
    coming->GetRect()->SetLocalPosition(coming->Lane->Position->To);

    Option& option = Option::Current();
    option.ComboViewType = ComboViewType::EachLane;
    for (const EvaluationViewType place : {EvaluationViewType::Center, EvaluationViewType::EachLane}) {
        option.EvaluationViewType = place;
        view->OnEvaluated(*note, Evaluation::Perfect);
        constexpr float HalfNumber = 0.013f;
        EXPECT_GT(OnScreen(view->GetNode()->Find<EvaluationViewItem>()->GetNode()->Find<Label>(WithInactive)).y,
                  OnScreen(coming).y + HalfNumber);
    }
}

TEST_F(LiveDisplayTest, EveryJudgementBrieflyShowsATapEffectOnItsLane)
{
    const Ref<TapEffectManager> effects = Part<TapEffectManager>();
    for (const int set : {0, 1}) {
        Await(effects->InitializeAsync(set, true));
        const int copies = effects->GetNode()->ChildCount();
        for (const NoteType type : EnumValues<NoteType>()) {
            const Ref<Note> note = NoteOn(1, type, type == NoteType::Slide ? 4 : 0);
            for (const Evaluation grade :
                 {Evaluation::JustPerfect, Evaluation::Good, Evaluation::Bad, Evaluation::Miss}) {
                effects->OnEvaluated(*note, grade);
                Step(2);
                const int expected = note->IsSlide() && IsConnected(grade) ? 2 : 1;
                EXPECT_EQ(std::ssize(effects->GetNode()->FindAll<TapEffect>()), expected)
                    << set << EnumName(type) << EnumName(grade);
                EXPECT_NEAR(OnScreen(effects->GetNode()->Find<TapEffect>()).x, OnScreen(note).x, 0.02f);
                StepSeconds(0.4f);
            }
        }
        EXPECT_EQ(effects->GetNode()->ChildCount(), copies)
            << "effects must be reused, because creating them during a song takes too long";
    }
}

TEST_F(LiveDisplayTest, AHoldNotesEffectFollowsTheNoteAcrossLanes)
{
    const Ref<TapEffectManager> effects = Part<TapEffectManager>();
    Await(effects->InitializeAsync(0, false));
    const Ref<Note> hold = NoteOn(2, NoteType::LongStart);
    const Ref<Note> lost = NoteOn(5, NoteType::LongStart);
    effects->StartHold(*hold);
    effects->StartHold(*lost);

    hold->Data.LaneId = 4;
    hold->GetRect()->SetLocalPosition({2, 0, 0});
    StepSeconds(1);
    EXPECT_NEAR(OnScreen(effects->GetNode()->Find<TapEffect>()).x, OnScreen(hold).x, 1e-3f);
    effects->StopHold(*hold);
    lost->Destroy();
    Step();

    EXPECT_THAT(effects->GetNode()->FindAll<Graphic>(), IsEmpty());
}

TEST_F(LiveDisplayTest, TheNotePreviewMarksNotesPlayedByAssists)
{
    AssistOption::Current().Scratch = true;
    const Ref<NotesDesignPreview> preview = Part<NotesDesignPreview>();
    const Task<> overtaken = preview->UpdateNotesAsync(1, 1, 1);
    Await(WhenAll(overtaken, preview->UpdateNotesAsync(0, 0, 0)));
    EXPECT_EQ(preview->GetNode()->FindAll<Note>().size(), 6);
    EXPECT_EQ(preview->GetNode()->Child(1)->ChildCount(), 2);

    CancelSource closing;
    closing.Cancel();
    Await(preview->UpdateNotesAsync(0, 0, 0, closing.Token()));
    EXPECT_THAT(preview->GetNode()->FindAll<Graphic>(), IsEmpty());
}

TEST_F(LiveDisplayTest, ThePreviewNoteFallsAtTheSelectedSpeed)
{
    const auto option = std::make_shared<Option>();
    option->NoteSpeed = 10;
    Await(Part<PreviewNoteManager>()->InitializeAsync(option));
    const Ref<Note> note = Part<PreviewNoteManager>()->GetNode()->Find<Note>();
    StepUntil([&] { return note->GetRect()->LocalPosition().y > 59; });

    StepSeconds(option->DisplayTime());
    EXPECT_NEAR(note->GetRect()->LocalPosition().y, 0, 0.1f);
    StepSeconds(0.2f);
    EXPECT_GT(note->GetRect()->LocalPosition().y, 50);
}

TEST_F(LiveDisplayTest, TheTouchMarkerShowsPositionAndDirection)
{
    const auto marker = Part<TouchView>();
    marker->Set({.position = {0.75f, 0.25f}});
    const auto sprites = marker->GetNode()->FindAll<Sprite>();
    ASSERT_EQ(sprites.size(), 2u);
    const Color began = sprites[0]->GetColor();

    marker->Set({.position = {0.75f, 0.25f}, .movement = {4, 0}, .phase = TouchPhase::Moved});
    EXPECT_NE(sprites[0]->GetColor(), began);
    EXPECT_NEAR(OnScreen(sprites[0]).x, 0.75f, 0.001f);
    EXPECT_NEAR(OnScreen(sprites[0]).y, 0.25f, 0.001f);
    EXPECT_GT(OnScreen(sprites[1]).x, 0.76f);
    EXPECT_NEAR(OnScreen(sprites[1]).y, 0.25f, 0.001f);
}

TEST_F(LiveDisplayTest, TagsInAnotherPlayersTitleAreShownAsText)
{
    const auto info = std::make_shared<LiveStartInfo>();
    const auto booth = std::make_shared<DJBoothLive>();
    info->Kind = booth;
    booth->DJBoothData.Title = "<size=900></noparse><size=900>";
    booth->DJBoothOwnerProfile = std::make_shared<Shared::Objects::UserProfile>();
    booth->DJBoothOwnerProfile->Nickname = "<color=red>米";
    const auto title = Instantiate(Layouts::Load<LiveMusicInfoAnimation>("LiveMusicInfoAnimation"), _scene);

    const Task<> playing = title->PlayAsync(info, "");
    std::vector<std::string> read;
    for (const Ref<Label>& label : title->GetNode()->FindAll<Label>()) {
        MarkedText text;
        text.ReadMarkup(label->Text());
        read.push_back(text.WithoutTags());
    }
    EXPECT_THAT(read, ElementsAre("", booth->DJBoothData.Title, "<color=red>米"));
    for (const Ref<Rect>& part : title->GetNode()->FindAll<Rect>())
        EXPECT_NE(part->GetNode()->Name(), "raidRule");
    Await(playing);
    EXPECT_FALSE(title);
}

} // namespace
