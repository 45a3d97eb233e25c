#include "core/Files.h"
#include "core/Places.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVDataExporter.h"
#include "framework/adv/script/ADVScriptText.h"
#include "framework/adv/testing/ScenarioTest.h"

namespace Orvel::ADV {

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using ADVScenePlayerTest = ScenarioTest;

TEST(ADVScriptTextTest, AScenesNameFollowsABraceAndExactlyOneSpace)
{
    const std::pair<const char*, std::vector<std::string>> cases[] = {
        {"{ Main\nhello\n}", {"Main"}},  {"{Main\nhello\n}", {}},        {"{  Main\nhello\n}", {""}},
        {"{ A}\n{ B\nhello\n}", {"A}"}}, {"{ A }\n{　B\n}", {"A", "B"}}, {"{ A}", {"A"}},
        {"{ A }\n{ B\ncut sho", {"A"}},
    };
    for (const auto& [text, expected] : cases) {
        std::vector<std::string> names;
        for (const auto& scene : ADVScriptText::CutScenes(text))
            names.push_back(scene.Name);
        EXPECT_EQ(names, expected) << text;
    }
}

TEST_F(ADVScenePlayerTest, AScriptErrorNamesItsFileAndLine)
{
    const std::pair<std::string, std::string> cases[] = {
        {"［@Parallel］", "is missing"},
        {"［踊る：a］", "no command 踊る"},
        {"［待：］", "not a number"},
        {"［消：a、フェード：0.5］", "not a whole number"},
        {"［消：a、フェード］", "is missing"},
        {"［@Call：］", "必須パラメータ不足"},
        {"［前景：a、From：0、To：1］", "必須パラメータ不足"},
        {"你好＠［踊る：a］", "no command 踊る"},
    };
    for (const auto& [line, reason] : cases) {
        AddScript("story", "; heading\r\n{ Main\r\n\r\n\t［待：1］\n" + line + "\n}");
        const Task<> load = std::make_shared<ADVScenePlayer>()->LoadFileAsync("story");
        EXPECT_THAT([&] { Await(load); }, testing::ThrowsMessage<ADVScriptError>(
                                              testing::AllOf(HasSubstr("scenario/story.txt:5: "), HasSubstr(reason))))
            << line;
        EXPECT_FALSE(TakeErrors().empty());
    }
}

TEST_F(ADVScenePlayerTest, MinorScriptErrorsAreLoggedWithoutStoppingTheScript)
{
    const Task<> play =
        PlayLines("［Debug：*a、b］\n［表示：x、foo：3］\n你好\n; unseen\n［Debug：*c］\n\n［@End：］\n［踊る］");
    EXPECT_THAT(TakeErrors(),
                ElementsAre(HasSubstr("不明なパラメータがあります：foo"), HasSubstr("story.txt:6: 会話直後")));
    EXPECT_TRUE(Shows("你好\n［Debug：*c］"));
    TapPage();
    Await(play);
    EXPECT_EQ(_marks, "a、b");
}

TEST_F(ADVScenePlayerTest, IncludesAddNewScenesAndReplacementsOverwriteExistingOnes)
{
    AddScript("ep/main", "(@replace patch @)(@include ./near, far,, lost @){ A ［Debug：*a］}{ B }");
    AddScript("ep/near", "(@include deep @){ A ［Debug：*x］}{ C ［@Call：A］\n［@Call：B］}");
    AddScript("far", "{ D ［@Call：D］\n［@Call：C］}");
    AddScript("deep", "{ E }");
    AddScript("patch", "{ B ［Debug：*b］}");
    const auto player = std::make_shared<ADVScenePlayer>(Make<ADVFunctionProvider>());
    Await(player->LoadFileAsync("ep/main"));

    EXPECT_THAT(TakeErrors(),
                ElementsAre(HasSubstr("シーン名が重複しています"), HasSubstr("対象のファイルが見つかりません")));
    EXPECT_THAT(player->SceneDataDictionary().Keys(), ElementsAre("A", "B", "C", "D"));
    EXPECT_EQ(player->GetCommandListWithCall("D").size(), 6u);
    for (const char* scene : {"A", "B", "E"})
        Await(player->PlaySceneAsync(scene, false));
    EXPECT_EQ(_marks, "ab");
}

TEST_F(ADVScenePlayerTest, PathsOutsideTheContentFolderAreRefused)
{
    for (const char* path : {"../x", "/x", "file://x", "adv/../x"}) {
        AddFile(path, "secret");
        EXPECT_FALSE(Await(ADVAssetLoader::LoadAsync<std::string>(path))) << path;
        ExpectError("not allowed");
    }
    Await(PlayLines("［音BGM：../x(0)］"));
    ExpectError("not allowed");
}

TEST_F(ADVScenePlayerTest, TheResourceListIncludesCommandsInsideBlocksAndMessages)
{
    AddTable("character_id_table", "葵:7");
    AddTable("background_table", "部屋:room");
    AddTable("sound_bgm_table", "日常:bgm/daily(2)");
    AddScript("story",
              "{ Main\n［@If：a=1］\n［背景：部屋］\n［音BGM：日常］\n［@End：］\n早＠［話：葵］＠［背景：park］\n}");
    EXPECT_THAT(Await(ADVScenePlayer::GetRequiredResourceListAsync("story")),
                ElementsAre("adv/ondemand/background/park.jpg", "adv/ondemand/background/room.jpg",
                            "adv/ondemand/chara_icon/adv_icon_007.png", "plain/bgm/daily.acb"));
}

TEST_F(ADVScenePlayerTest, ExportsEveryCommandOfEveryScene)
{
    struct LineNumbers : IADVExportDataConverter {
        void Initialize() override { text = "|"; }
        void ReadCommand(const ADVCommandBase& command) override { text += std::to_string(command.Place.Line); }
        std::string GetExportData() override { return text; }
        std::string FileExt() const override { return "csv"; }
        std::string text;
    };
    AddScript("story", "{ A\n［@Sequence：］\n［待：1］\n［@End：］\n早\n}\n{ B\n安\n}");
    const std::filesystem::path folder = std::filesystem::path(Places::Persistent()) / "export";
    Await(ADVDataExporter::ExportAsync("story", folder, nullptr, std::make_shared<LineNumbers>()));
    const Bytes file = ReadFile(folder / "story.csv").value();
    EXPECT_EQ(std::string(file.begin(), file.end()), "|235|8");
}

TEST_F(ADVScenePlayerTest, AConditionRunsOnlyTheMatchingBranch)
{
    AddFile("global_parameter_table.txt", "n=0=ignored\nno value");
    AddScript("story", R"({ Main
［@Call：TEST］
［@Call：TEST］
［@Call：TEST］
}
{ TEST
［@SetParam：n+1］
［@If：n=1］
	［@If：n>5］
	［@Else：］
		［Debug：*a］
	［@End：］
［@Else：n=2］
	［Debug：*b］
［@Else：］
	［Debug：*c］
［@End：］
［Debug：*.］
})");
    Await(Play());
    EXPECT_EQ(_marks, "a.b.c.");
}

TEST_F(ADVScenePlayerTest, AParallelBlockLastsAsLongAsItsLongestCommand)
{
    const Task<> play = PlayLines("［@Parallel：］\n［待：2］\n［@Sequence：］\n［待：1］\n［Debug：*b］\n［@"
                                  "End：］\n［Debug：*a］\n［@End：］\n［Debug：*c］");
    StepSeconds(1.9f);
    EXPECT_EQ(_marks, "ab");
    StepSeconds(0.2f);
    EXPECT_EQ(_marks, "abc");
    EXPECT_TRUE(play.IsDone());
}

TEST_F(ADVScenePlayerTest, SkippingRunsAllCommandsUpToTheNextChoice)
{
    std::string waits;
    for (int count = 0; count < 20000; ++count)
        waits += "［待：9］\n";
    const Task<> play = PlayLines("早\n\n" + waits + "［@SetSelect：］\n［@Selection：好］\n［@End：］");
    const Task<> skip = Stage()->ScenePlayer()->SkipSceneAsync();
    Step(2);
    EXPECT_TRUE(skip.IsDone());
    EXPECT_FALSE(ADVPlayParams::Instance().IsSkipMode);
    Press("好");
    Await(play);
}

} // namespace

} // namespace Orvel::ADV
