#include "features/options/OptionPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "core/Json.h"
#include "engine/app/Application.h"
#include "engine/audio/Audio.h"
#include "engine/audio/testing/TestSounds.h"
#include "features/options/testing/SettingsTest.h"
#include "features/shop/IAPManager.h"
#include "framework/appbase/Option.h"
#include "framework/popup/PopupRoot.h"
#include "live/display/TapEffect.h"
#include "live/notes/Note.h"
#include "master/live/OptionPresetMaster.h"

namespace {

using testing::Contains;
using testing::IsEmpty;

constexpr auto MissionReport = "IMissionService/ProcessMissionAsync";

class OptionPopupTest : public SettingsTest {
protected:
    void OpenWith(std::string_view storedJson = "{}")
    {
        FromJson<Option>(storedJson).Save();
        Option::Discard();
        OpenSettings<OptionPopup>();
        _server.TakeCalls();
    }
};

TEST_F(OptionPopupTest, ClosingWithoutChangesKeepsTheSavedOptions)
{
    OpenWith(R"({"LaneAlpha":0.2,"NoteSize":2.9,"LaneSize":0.85,"Latency":-13,"TapTiming":7,"EvaluationType":1})");
    const std::string before = ToJson(Option::Load());
    EXPECT_EQ(ValueOf("latency"), "-1.3");
    EXPECT_EQ(ValueOf("noteSize"), "290%");
    CloseBy("完成");
    EXPECT_EQ(ToJson(Option::Load()), before);
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());
}

TEST_F(OptionPopupTest, EveryControlChangesItsOwnOption)
{
    OpenWith();
    for (const char* row : {"noteSpeed", "latency"})
        Use(row, "muchMore", 2);
    Use("latency", "more", 5);
    Use("tapTiming", "less", 7);
    Use("noteSize", "more");
    Press("分離");
    Use("pages", "fold");
    for (const char* row : {"laneViewRate", "laneSize", "laneAlpha", "laneLineAlpha"})
        Use(row, "less");
    Use("laneLift", "more", 3);
    Use("longLineAlpha", "less", 3);
    for (const char* row : {"evaluationRange", "preBackColor", "autoColor", "autoColor", "evaluationHeight"})
        Use(row, "more");
    Press("顯示");
    for (const char* row : {"mirror", "doubleLine", "skillLine", "comboCutin", "clubEffect", "shaking"})
        Use(row, "switch");
    PressAll({"中", "外觀"});
    Use("noteType", "next");
    Use("sliderArrowType", "next");
    Use("comboViewType", "next");
    EXPECT_EQ(ValueOf("comboViewType"), "判定文字下方");
    Use("evaluationViewType", "next", 2);
    PressAll({"聲音", "OFF", "單聲道"});
    CloseBy("完成");

    EXPECT_EQ(ToJson(Option::Load()), ToJson(FromJson<Option>(R"({
        "NoteSpeed":4, "Latency":25, "TapTiming":-7, "NoteSize":1.6, "EvaluationType":1,
        "LaneViewRate":0.95, "LaneSize":0.95, "LaneAlpha":0.4, "LaneLineAlpha":0.8, "LaneLift":3, "LongLineAlpha":0.7,
        "EvaluationRange":1.1, "PreBackColor":0.6, "AutoColor":0.7, "EvaluationHeight":0.1,
        "Mirror":true, "ShowDoubleLine":false, "ShowSkillLine":false, "ShowComboCutin":false, "ShowClubEffect":false,
        "Shaking":false, "ResolutionIndex":2, "NotesDesignType":1, "SliderArrowType":1, "ComboViewType":1,
        "EvaluationViewType":0, "SoundEffectType":2, "IsStereo":false})")));
    EXPECT_THAT(_server.TakeCalls(), Contains(MissionReport));
}

TEST_F(OptionPopupTest, SavedOptionsOutOfRangeAreCorrectedOnSaving)
{
    OpenWith(R"({"Preset":99,"NoteSpeed":40,"EvaluationType":7,"ResolutionIndex":-1,"TapEffectType":9,
                 "ComboViewType":5,"SoundEffectType":3,"Volumes":[0.1]})");
    Press("聲音");
    EXPECT_EQ(ValueOf("hitVolume"), "70");
    Use("hitVolume", "slider");
    CloseBy("完成");
    const Option stored = Option::Load();
    EXPECT_EQ(stored.NoteSpeed, Option::MaxNoteSpeed);
    EXPECT_EQ(stored.EvaluationType, EvaluationType::Unified);
    EXPECT_EQ(stored.ResolutionIndex, 0);
    EXPECT_EQ(stored.TapEffectType, 0);
    EXPECT_EQ(stored.ComboViewType, ComboViewType::Center);
    EXPECT_NEAR(stored.Volume(SoundCategory::Hit), 0.5f, 0.02f);
}

TEST_F(OptionPopupTest, CancellingRevertsAVolumeChange)
{
    TestSounds::InstallSheet("se/livese_00000101", {{.Id = 77, .Name = "Perfect"}});
    OpenWith();
    Use("noteSpeed", "more");
    Press("聲音");
    Use("hitVolume", "slider");
    EXPECT_NEAR(Audio::CategoryVolume(SoundCategory::Hit), 0.5f, 0.02f);
    EXPECT_THAT(TestSounds::PlayingCueIds(), Contains(77));

    CloseBy("取消");
    EXPECT_EQ(Audio::CategoryVolume(SoundCategory::Hit), Option::DefaultVolume);
    EXPECT_EQ(ToJson(Option::Current()), ToJson(Option()));
}

TEST_F(OptionPopupTest, FollowingALinkToAnotherScreenDiscardsUnsavedOptions)
{
    Open("Home");
    OpenWith();
    Use("noteSpeed", "muchMore");
    Use("presets", "next");
    Press("套用這一組");
    Press("聲音");
    Use("hitVolume", "slider");
    CustomHrefCommand::Execute("scene:DiamondShop");
    AwaitScreen("DiamondShop");
    EXPECT_EQ(ToJson(Option::Current()), ToJson(Option()));
    EXPECT_EQ(Audio::CategoryVolume(SoundCategory::Hit), Option::DefaultVolume);
}

TEST_F(OptionPopupTest, OptionsAreSavedEvenIfTheQuestionAboutLatencyIsNotAnswered)
{
    Open("Home");
    OpenWith(R"({"Latency":30,"SoundEffectType":0})");
    Use("noteSpeed", "muchMore");
    Press("完成");
    AwaitText("變更為「一部分OFF」嗎？");
    CustomHrefCommand::Execute("scene:DiamondShop");
    AwaitScreen("DiamondShop");
    EXPECT_EQ(Option::Load().NoteSpeed, 3);
    EXPECT_EQ(Option::Load().SoundEffectType, SoundEffectType::On);
}

TEST_F(OptionPopupTest, ApplyingAPresetKeepsTheOptionsItDoesNotContain)
{
    const_cast<OptionPresetMaster*>(OptionPresetMaster::Get(2))->Data =
        R"({"NoteSize":1.2,"Shaking":false,"NotesDesignType":1,"IsStereo":false})";
    OpenWith();
    Use("noteSpeed", "muchMore");
    Use("presets", "next");
    Press("套用這一組");
    EXPECT_EQ(ValueOf("noteSize"), "120%");
    EXPECT_EQ(Option::Load().Preset, 0);

    CloseBy("完成");
    EXPECT_EQ(
        ToJson(Option::Load()),
        ToJson(FromJson<Option>(
            R"({"Preset":1,"NoteSpeed":3,"NoteSize":1.2,"Shaking":false,"NotesDesignType":1,"IsStereo":false})")));
}

TEST_F(OptionPopupTest, APresetUpdatesTheVolumeSliders)
{
    const_cast<OptionPresetMaster*>(OptionPresetMaster::Get(1))->Data = R"({"Volumes":[0.25,1,1,0.5]})";
    OpenWith();
    Press("聲音");
    Press("遊玩");
    Press("套用這一組");
    Press("聲音");
    EXPECT_EQ(ValueOf("musicVolume"), "25");
    EXPECT_EQ(ValueOf("hitVolume"), "50");
}

TEST_F(OptionPopupTest, DetailedOptionsCanBeShownAndHidden)
{
    OpenWith(R"({"LaneLineAlpha":0.1})");
    const float height = Named("pages")->Find<OptionPanelBase>()->GetRect()->Height();
    EXPECT_FALSE(Shows("軌道長度"));
    Use("pages", "fold");
    Use("laneLineAlpha", "reset");
    EXPECT_EQ(ValueOf("laneLineAlpha"), "90%");
    Use("pages", "fold");
    Settle();
    EXPECT_FALSE(Shows("軌道長度"));
    EXPECT_EQ(Named("pages")->Find<OptionPanelBase>()->GetRect()->Height(), height);
}

TEST_F(OptionPopupTest, TheFastSlowIndicatorNeedsTheLivePass)
{
    OpenWith();
    Press("顯示");
    EXPECT_FALSE(ControlOf("fastSlow", "switch")->Get<Toggle>()->IsOn());
    Tap(ControlOf("fastSlow", "switch"));
    Acknowledge(GetText(CommonTextType::NeedLivePassPopupTitle), "關閉");
    CloseBy("完成");
    EXPECT_TRUE(Option::Load().ShowFastSlow);

    _server.Command("subscribe 1 99");
    Await(IAPManager::GetInstanceAsync(/*forceUpdate*/ true));
    OpenSettings<OptionPopup>();
    Press("顯示");
    Use("fastSlow", "switch");
    CloseBy("完成");
    EXPECT_FALSE(Option::Load().ShowFastSlow);
}

TEST_F(OptionPopupTest, ChoosingATapEffectPlaysItInThePreview)
{
    OpenWith();
    Press("外觀");
    StepUntil([] { return Named("preview")->FindAll<Note>().size() == 6; });
    EXPECT_FALSE(Named("preview")->Find<TapEffect>());
    Use("tapEffectType", "next");
    StepUntil([] { return Named("preview")->FindAll<TapEffect>().size() == 6; });
    StepUntil([] { return !Named("preview")->Find<TapEffect>(); });
    Press("試打");
    EXPECT_TRUE(Named("preview")->Find<TapEffect>());
}

TEST_F(OptionPopupTest, IncreasingTheLatencyMakesTheTimingLineFallLater)
{
    TestSounds::InstallSheet("bgm/bgm_taptiming", {{.Id = 0, .LengthMs = 60'000}});
    OpenWith(R"({"Latency":25})");
    Press("adjustLatency");
    Settle();
    EXPECT_EQ(ValueOf("measured"), "+2.5");
    const auto heightOf = [](const char* name) { return Named(name)->GetRect()->AnchorMin().y; };
    const float first = heightOf("note");
    StepSeconds(0.5f);
    EXPECT_NEAR(first - heightOf("note"), 0.25f, 0.01f);

    // The note falls from the top to the bottom in two seconds. Two presses delay it by 0.1 seconds, so it is higher by
    // 1/20 of its way. Meanwhile, the test steps four frames of 1/60 seconds and another 0.1 seconds. In these 1/6
    // seconds, the note falls by 1/12 of its way.
    const float second = heightOf("note");
    for (int press = 0; press < 2; ++press) {
        ControlOf("measured", "muchMore")->Get<Button>()->Click();
        Step(2);
    }
    StepSeconds(0.1f);
    EXPECT_NEAR(heightOf("note"), second - 1.0f / 12 + 1.0f / 20, 0.01f);
    FingerDown(CenterOf(Named("tapArea")));
    EXPECT_NEAR(heightOf("tapMark"), heightOf("note"), 0.02f);
    FingerUp(CenterOf(Named("tapArea")));

    Application::ReportFocus(false);
    Step(2);
    const float whileAway = heightOf("note");
    StepSeconds(0.5f);
    EXPECT_EQ(heightOf("note"), whileAway) << "the beat must stop while the game is in the background";
    Application::ReportFocus(true);
    StepSeconds(0.1f);
    EXPECT_NE(heightOf("note"), whileAway);

    CloseBy("OK");
    EXPECT_EQ(ValueOf("latency"), "+12.5");
    EXPECT_THAT(TestSounds::PlayingCueIds(), testing::Not(Contains(0)));
    EXPECT_EQ(Option::Current().Latency, 25);
}

TEST_F(OptionPopupTest, OpeningTheSoundEditorAsksToSaveChanges)
{
    OpenWith();
    PressAll({"聲音", "單聲道", "點擊SE編輯"});
    Acknowledge("要套用變更內容", "取消");
    EXPECT_TRUE(Option::Load().IsStereo);
    PressAll({"點擊SE編輯", "完成並移動"});
    AwaitText("套用中");
    EXPECT_FALSE(Option::Load().IsStereo);
}

TEST_F(OptionPopupTest, TheSoundEditorOpensEvenIfTheServerRefusesToCountAMission)
{
    OpenWith();
    Use("noteSpeed", "more");
    _server.Command("fail ProcessMissionAsync 125");
    PressAll({"聲音", "點擊SE編輯", "完成並移動"});
    AwaitText("套用中");
    ExpectError("125");
}

TEST_F(OptionPopupTest, ConfirmedChangesStaySavedWhenAllPopupsAreClosed)
{
    OpenWith(R"({"Latency":30,"SoundEffectType":0})");
    PressAll({"聲音", "單聲道", "點擊SE編輯", "完成並移動"});
    AwaitText("變更為「一部分OFF」嗎？");
    PopupRoot::DestroyAllPopups();
    EXPECT_FALSE(Option::Load().IsStereo);
    EXPECT_FALSE(Option::Current().IsStereo);
}

TEST_F(OptionPopupTest, AMessageExplainsWhyTheSoundEditorCannotOpen)
{
    OpenWith();
    _server.Command("fail GetLiveSEInfoAsync 124");
    PressAll({"聲音", "點擊SE編輯"});
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
}

} // namespace
