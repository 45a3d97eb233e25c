#include "engine/graphics/Texture.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/testing/ScenarioTest.h"
#include "framework/adv/view/ADVViewCharacter.h"
#include "framework/adv/view/ADVViewObjectManager.h"
#include "framework/adv/view/ADVViewSheet.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/testing/FillTable.h"

namespace Orvel::ADV {

namespace {

class StageCommandsTest : public ScenarioTest {
protected:
    StageCommandsTest()
    {
        ADVPlayParams::Instance().UserConfig = ADVUserConfig{.TextSpeed = 0.1f};
        AddTable("character_id_table", "葵:1\n凜:2");
        AddTable("face_id_table", "通常:1");
        AddTable("character_face_position", "001_01:0:200");
        AddTable("position_table", "左:-400:0\n右:400:0");
        AddTable("background_transition_name_table", "クロス:1\n暗転:2");
        AddPicture("adv_chara_001_01.png", 400, 900);
        AddPicture("adv_chara_001_01_01.png", 100, 100);
        AddPicture("adv_chara_002_01.png", 400, 900);
        AddPicture("adv/ondemand/chara_icon/adv_icon_001.png", 128, 128);
        AddPicture("adv/ondemand/background/room.jpg", 160, 90);
        AddPicture("adv/ondemand/background/park.jpg", 200, 90);
        Layouts::Define("Flash", R"(<Node name="flash"><with><ClipPlayer clips="Films.Flash"/></with></Node>)");
        Layouts::Define("Film", "<ADVEffectController><with><CanvasGroup/></with></ADVEffectController>");
        AddTable("effect_table", "霧:Film\n留言:FilmComments");
        AddTable("character_tint_table", "暗所:#202040");
        AddFile("adv/settings/live_comments.txt", "晚安\n電來了");
        AddPicture("ondemand/card_chara/card_chara_000000007_1.jpg", 1280, 1800);
        FillTable<CardMaster>({{.Id = 7, .CharacterPrimaryKey = 1, .CardIllustHeadDistanceY = {0, 0}}});
        TestModels::Install();
        Layouts::Define("Tinge", R"(<Image material="Gradient _VERTICAL _From=#FF4FA800 _To=#FFD166"/>)");
    }

    Task<> PlayWithCast(const std::string& lines)
    {
        return PlayLines("［キャラ作成：a］\n［キャラ表情：a、キャラ名：葵］\n［表示：a］\n［キャラ作成：b］\n［キャラ"
                         "表情：b、キャラ名：凜］\n［表示：b］\n"
                         + lines);
    }

    static Ref<ADVViewObjectBase> View(const std::string& name) { return Get<ADVViewObjectManager>()->Get(name); }
    static float XOf(const std::string& name) { return View(name)->GetRect()->Position().x; }
    static int Typed() { return Named("message")->Get<Label>()->VisibleCharacters(); }
    static Ref<Image> Backdrop() { return Named("backdrop")->Get<Image>(); }
};

constexpr const char* EveryCommand = R"(［背景：room、演出：暗転、時間：0.2］
［タイトル：第一話］
［サブタイトル：早晨］
［色背景：#336、時間：0.2］
［中景：room、From：0、To：0.3、時間：0.2］
［前景：room、From：1、To：0、時間：0.2］
［画像作成：i、画像名：ui/icons/bolt］
［表示：i、対象：キャラ、位置：右、フェード：1］
［ウインドウアイコン作成：f、ウインドウ名：w、位置：右、キャラ名：凜］
［ウインドウアイコン設定：f、キャラ名：葵］
［画面効果：0、効果名：Tinge］
［画面効果：1、効果名：Flash］
［消画面効果：］
［音BGM：none］
［音SE：none、終了待ち：1］
［音Voice：none］
［@Parallel：］
［ジャンプ：a＆b、ジャンプ力：50、回数：2、時間：0.3］
［注目：a、倍率：1.2、時間：0.2］
［シェイク：b、大きさ：10、時間：0.3、ループ：1］
［移動：b、位置：左、時間：0.3、フェード：フェードイン、Ease：6］
［@End：］
［背景QZV：card_chara_000000007_1、演出：クロス、時間：0.1］
［背景QZV：room］
［Live2Dキャラ作成QZV：葵］
［Live2Dキャラ作成：m、キャラ名：model］
［Live2Dキャラ表示：葵、位置：左、アニメーション：nod_01、拡大度：アップ］
［Live2Dキャラ表示：m、位置：数値=0.5］
［Live2Dキャラ移動：m、位置：右、速度：速、イージング：OutQuad］
［Live2Dキャラアニメーション：m、アニメーション：nod_01］
［Live2Dキャラ表情：m、表情：E_joy］
［Live2Dキャラフィルム：全部、フィルム：暗所］
［ゆれ：葵＆room、時間：0.1］
［画面フィルム表示：霧、レイヤー：キャラ前、終了待ち：1］
［画面フィルム表示：留言、レイヤー：キャラ後］
［画面フィルム非表示：霧］
［フェードイン：黒］
［フェードアウト：黒、フェード：0.1、終了待ち：0］
［Live2Dキャラボイス：葵、キュー名：none］
［話：葵］
早安！＠［シェイク：a、大きさ：10、時間：0.3］
今天要去哪裡呢？＠［背景：park、演出：クロス、時間：0.5］

［ウインドウ非表示：w］
［画面フィルム非表示：留言］
［Live2Dキャラ非表示：葵］
［Live2Dキャラ削除：m］
［Live2Dキャラ削除：全部］
［消：a＆b＆i、フェード：1］
［音BGM停止：］
［音SE停止：0.1］
［音停止：］
［Debug：*end］)";

TEST_F(StageCommandsTest, EveryCommandFinishesInTapAutoAndSkipMode)
{
    const Task<> tapped = PlayWithCast(EveryCommand);
    for (int taps = 0; taps < 2000 && tapped.IsRunning(); ++taps)
        Named("titleHold") ? Tap(Named("titleHold")) : TapPage();
    const Task<> automatic = PlayWithCast(EveryCommand);
    Press("menuArrow");
    Press("autoOff");
    Await(automatic);
    const Task<> skipped = PlayWithCast(EveryCommand);
    Stage()->ScenePlayer()->SkipSceneAsync().Forget();
    Await(skipped, 3);
    EXPECT_EQ(_marks, "endendend");
}

TEST_F(StageCommandsTest, AStoryCanBeClosedAtAnyMoment)
{
    for (int frames = 0; frames < 620; frames += 17) {
        const Task<> play = PlayWithCast(EveryCommand);
        Step(frames);
        Await(Stage()->DestroyAsync());
        EXPECT_TRUE(play.IsDone()) << frames;
    }
    StepSeconds(3);
    EXPECT_EQ(_marks, "");
}

TEST_F(StageCommandsTest, TheFirstTapCompletesTheTextAndTheSecondTurnsThePage)
{
    AddFile("global_parameter_table.txt", "player=小明");
    const Task<> play = PlayWithCast("［話：葵］\n<b>早安</b>，［player］！＠［移動：a、To：300、時間：9］\n\n再見");
    StepSeconds(0.32f);
    EXPECT_EQ(Typed(), 3);
    EXPECT_TRUE(Shows("小明") && Shows("葵"));
    EXPECT_GT(View("a")->GetNode()->Index(), View("b")->GetNode()->Index());
    EXPECT_EQ(View("b")->GetNode()->Find<Image>()->GetColor().r, 0.5f);

    TapPage();
    EXPECT_EQ(Typed(), 6);
    EXPECT_LT(XOf("a"), 100);
    TapPage();
    Step(5);
    EXPECT_TRUE(Shows("再見"));
    EXPECT_EQ(XOf("a"), 300);
}

TEST_F(StageCommandsTest, TheNamePlateIsEmptyWhenNobodySpeaks)
{
    FillTable<CharacterMaster>({{.Id = 1, .FirstNameEnglish = "Aoi"}});
    const Task<> play =
        PlayWithCast("［話：葵］\n早安\n\n［話：］\n天亮了\n\n［話：葵］\n［ウインドウ非表示：w］\n再見");
    StepSeconds(1);
    EXPECT_TRUE(Shows("葵") && Shows("AOI"));
    for (const char* message : {"天亮了", "再見"}) {
        TapPage();
        StepSeconds(1);
        EXPECT_TRUE(Shows(message));
        EXPECT_FALSE(View("w")->GetNode()->Find<ADVViewSpeakerWindow>()->GetNode()->Find<Label>());
    }
}

TEST_F(StageCommandsTest, ATapSkipsToThePagesLastLine)
{
    const Task<> play = PlayWithCast(R"(一二三四五＠［移動：a、To：100、時間：9］
一二三四五＠［消：a］
一二三四五＠［移動：b、To：200］

一
一二三四五六七八九＠［移動：a、From：-500、To：500、時間：9］)");
    TapPage();
    StepSeconds(2);
    EXPECT_EQ(XOf("a"), 100);
    EXPECT_EQ(XOf("b"), 200);

    TapPage();
    StepSeconds(0.3f);
    EXPECT_LT(XOf("a"), 0);
    TapPage();
    EXPECT_EQ(XOf("a"), 500);
}

TEST_F(StageCommandsTest, SkippingAPageRunsItsRemainingCommands)
{
    const Task<> play = PlayWithCast("一二三\n四＠［移動：a、To：100］＠［移動：b、To：100］\n\n［移動：a、To：200］\n"
                                     "［@SetSelect：］\n［@Selection：好］\n［@End：］");
    Stage()->ScenePlayer()->SkipSceneAsync().Forget();
    StepSeconds(1);
    EXPECT_EQ(XOf("a"), 200);
    EXPECT_EQ(XOf("b"), 100);
}

TEST_F(StageCommandsTest, TurningThePageFinishesItsRemainingCommands)
{
    const Task<> play =
        PlayWithCast("一＠［移動：b、To：100、時間：3］\n二＠［移動：a、To：100］\n\n［移動：a、To：200］\n三");
    StepSeconds(1);
    TapPage();
    StepSeconds(3);
    EXPECT_EQ(XOf("a"), 200);
}

TEST_F(StageCommandsTest, AutoModeShowsEachPageLongEnoughToRead)
{
    const Task<> play = PlayLines("一二三四五六七八九十\n\n再見");
    Get<ADVMessageManager>()->SetAutoOn(true);
    StepSeconds(3.1f);
    EXPECT_FALSE(Shows("再見"));
    StepSeconds(0.2f);
    EXPECT_TRUE(Shows("再見"));
    StepSeconds(1.5f);
    Get<ADVMessageManager>()->SetAutoOn(false);
    StepSeconds(3);
    EXPECT_TRUE(play.IsRunning());
}

TEST_F(StageCommandsTest, WithoutAWindowATapStillTurnsThePage)
{
    const Task<> play = PlayLines("［再生ウインドウ：wrong］\n早安");
    EXPECT_FALSE(Shows("早安"));
    TapPage();
    EXPECT_TRUE(play.IsDone());
}

TEST_F(StageCommandsTest, TheChosenAnswerRunsItsCommands)
{
    ADVPlayParams::Instance().IsSelectCondMode = true;
    const Task<> play = PlayLines(R"(［@SetSelect：］
［Debug：*never］
［@Selection：公園］
［Debug：*first］
［@Selection：回家］
［@Selection：公園］
［Debug：*park］
［@End：］
［@If：1=1、条件：甲］
［Debug：*a］
［@Else：、条件：乙］
［Debug：*b］
［@End：］
早安)");
    Press("公園");
    EXPECT_FALSE(Shows("回家") || Shows("公園"));
    Press("乙");
    EXPECT_EQ(_marks, "parkb");
    Press("menuArrow");
    Press("backlog");
    EXPECT_TRUE(Shows("公園"));
}

TEST_F(StageCommandsTest, TheLaterOfTwoBackgroundTransitionsWins)
{
    const Task<> play =
        PlayLines("［@Parallel：］\n［背景：room、演出：暗転、時間：2］\n［背景：park、演出：クロス、時間：1］\n［@"
                  "End：］\n［背景：lost］\n早安");
    StepUntil([] { return Shows("早安"); }, 1.2f);
    ExpectError("指定された背景を取得できませんでした => adv/ondemand/background/lost.jpg");
    StepSeconds(4);
    EXPECT_EQ(Backdrop()->GetPicture()->GetTexture()->Width(), 200);
    EXPECT_EQ(Backdrop()->GetColor().a, 1);
    EXPECT_FALSE(Named("nextBackdrop"));
}

TEST_F(StageCommandsTest, ShowingACharacterAgainCancelsItsEarlierMove)
{
    const Task<> play = PlayLines("［Live2Dキャラ作成：m、キャラ名：model］\n［Live2Dキャラ表示：m、位置：左］\n"
                                  "一＠［Live2Dキャラ移動：m、位置：画面外右、速度：遅］\n\n"
                                  "［Live2Dキャラ表示：m、位置：中央］\n二");
    StepSeconds(0.3f);
    TapPage();
    StepSeconds(3);
    EXPECT_EQ(XOf("m"), 0);
}

TEST_F(StageCommandsTest, ACharacterCanLeaveAndReturnWithinOneLine)
{
    const Task<> play = PlayLines("［Live2Dキャラ作成：m、キャラ名：model］\n［Live2Dキャラ表示：m、位置：左］\n"
                                  "［Live2Dキャラ移動：m、位置：画面外左］\n"
                                  "一＠［Live2Dキャラ表示：m、位置：画面外左］＠［Live2Dキャラ移動：m、位置：中央］");
    StepSeconds(3);
    EXPECT_EQ(XOf("m"), 0);
}

TEST_F(StageCommandsTest, ANewCharacterStaysWhenItsPredecessorFadesOut)
{
    const Task<> play = PlayWithCast(
        "［@Parallel：］\n［移動：a、To：300、時間：9］\n［消：a、フェード：1］\n［キャラ作成：a］\n［@End：］\n早安");
    StepUntil([] { return Shows("早安"); }, 0.5f);
    EXPECT_TRUE(View("a"));
    EXPECT_EQ(Stage()->GetNode()->FindAll<ADVViewCharacter>().size(), 1u);
}

TEST_F(StageCommandsTest, ShakesAndJumpsEndWhereTheyBegan)
{
    const Task<> play = PlayWithCast(
        "［シェイク：a、大きさ：50、時間：1、ループ：1］\n［待：1.15］\n［シェイク：a、大きさ：50、時間：0."
        "5］\n［注目：a、倍率：2、時間：0.2］\n［注目：b、倍率：2、時間：0."
        "2、固定：1］\n［ジャンプ：a、ジャンプ力：80、回数：1、時間：0.4］\n早安");
    float furthest = 0, highest = 0;
    StepUntil([&] {
        furthest = std::max(furthest, std::abs(View("a")->Body()->Position().x));
        highest = std::max(highest, View("a")->GetRect()->Position().y);
        return Shows("早安");
    });
    EXPECT_GT(furthest, 5);
    EXPECT_NEAR(highest, 80, 2);
    EXPECT_NEAR(View("a")->Body()->Position().x, 0, 0.01f);
    EXPECT_NEAR(View("a")->GetRect()->Position().y, 0, 0.01f);
    EXPECT_EQ(View("a")->Body()->Scale().x, 1);
    EXPECT_EQ(View("b")->Body()->Scale().x, 2);
}

TEST_F(StageCommandsTest, AShakingBackgroundAlwaysCoversTheScreen)
{
    const Task<> play = PlayLines("［背景：room］\n［ゆれ：room、時間：0.5、幅：30、回数：20］\n早安");
    const Box screen = Stage()->GetNode()->Root()->GetRect()->WorldBounds();
    const auto covers =
        [inside = Box::FromSize(screen.Min() + Vector2{1, 1}, screen.Size() - Vector2{2, 2})](const char* name) {
            return Named(name) && Named(name)->GetRect()->WorldBounds().Contains(inside);
        };
    bool isShaken = false;
    StepUntil([&] {
        isShaken |= !covers("backdrop");
        EXPECT_TRUE(covers("backdrop") || covers("restingBackdrop"));
        return Shows("早安");
    });
    EXPECT_TRUE(isShaken);
    EXPECT_FALSE(Named("restingBackdrop"));
}

TEST_F(StageCommandsTest, InACrossFadeEachPictureKeepsItsShape)
{
    const Task<> play =
        PlayLines("［背景QZV：room］\n［背景QZV：card_chara_000000007_1、演出：クロス、時間：1］\n早安");
    StepSeconds(0.5f);
    for (const char* name : {"backdrop", "nextBackdrop"}) {
        const auto texture = Named(name)->Get<Image>()->GetPicture()->GetTexture();
        const Vector2 size = Named(name)->GetRect()->WorldBounds().Size();
        EXPECT_NEAR(size.x / size.y, float(texture->Width()) / texture->Height(), 0.01f) << name;
    }
}

TEST_F(StageCommandsTest, ANewMessageReplacesOneThatIsStillAppearing)
{
    const Task<> play = PlayLines("［@Parallel：］\n早安\n\n再見\n\n［@End：］");
    ExpectError("ShowMessageAsyncが二重に呼ばれています。");
    ExpectError("_messageTween is not null");
    StepSeconds(1);
    EXPECT_TRUE(Shows("再見") && play.IsRunning());
    TapPage();
    EXPECT_TRUE(play.IsDone());
}

TEST_F(StageCommandsTest, WarnsOfTextsThatDoNotFitTheWindow)
{
    const Task<> play = PlayLines("早安");
    ADVMessageManager::WarningChecker("<b>一二三四五六七八九十一二三四五六七八九十一二</b>\n二", LogType::Error);
    EXPECT_THAT(TakeErrors(), testing::IsEmpty());
    ADVMessageManager::WarningChecker("一\n二\n一二三四五六七八九十一二三四五六七八九十一二三", LogType::Error);
    ExpectError("想定行数 2 : 対象行数 3");
    ExpectError("想定文字数 22 : 対象文字数 23");
}

TEST_F(StageCommandsTest, ATitleHidesThePreviousMessage)
{
    const Task<> play = PlayLines("早安\n\n［タイトル：第一話］\n［色背景：#f008、時間：0."
                                  "2］\n［前景：room、From：1、To：0.25、時間：0.2］\n再見");
    StepSeconds(1);
    TapPage();
    StepSeconds(5);
    EXPECT_TRUE(Shows("第一話") && !Shows("早安"));
    Tap(Named("titleHold"));
    StepUntil([] { return Shows("再見"); });
    EXPECT_FALSE(Shows("第一話"));
    EXPECT_EQ(Backdrop()->GetColor(), ParseColor("#f008"));
    EXPECT_EQ(Stage()->GetNode()->Find<ADVViewForeground>()->GetNode()->Get<CanvasGroup>()->Alpha(), 0.25f);
}

TEST_F(StageCommandsTest, AnEffectShownTwiceIsHiddenCompletely)
{
    const Task<> play = PlayLines("［画面効果：1、効果名：Flash］\n［画面効果：1、効果名：Flash］\n［消画面効果：］\n［"
                                  "画面効果：1、効果名：Flash］\n早安");
    StepUntil([] { return Shows("早安"); });
    EXPECT_EQ(Named("flash")->Parent()->ChildCount(), 1);
}

} // namespace

} // namespace Orvel::ADV
