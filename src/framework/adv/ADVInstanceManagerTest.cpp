#include "framework/adv/testing/ScenarioTest.h"

namespace Orvel::ADV {

namespace {

using testing::ElementsAre;
using ADVInstanceManagerTest = ScenarioTest;

TEST_F(ADVInstanceManagerTest, TheRequestedScenesPlayInOrder)
{
    AddScript("story",
              "{ B ［Debug：*b］}{ A ［待：1］\n［Debug：*a］}{ Initialize ［Debug：*i］}{ Main ［Debug：*m］}");
    const Task<> play = Play({.Scenes = std::vector<std::string>{"A", "B"}, .WithoutVoice = true});
    const Ref<ADVStarter> stage = Stage();
    EXPECT_TRUE(ADVPlayParams::Instance().PlayWithoutVoice);
    EXPECT_ANY_THROW(Await(Play()));
    ExpectError("既にADVが起動中です。");

    Await(play);
    EXPECT_EQ(_marks, "iab");
    EXPECT_THAT(_endings, ElementsAre(ADVEnding::Regular));
    EXPECT_FALSE(stage);
    EXPECT_FALSE(ADVPlayParams::Instance().PlayWithoutVoice);
}

TEST_F(ADVInstanceManagerTest, ADamagedStoryDoesNotPreventTheNextStory)
{
    AddTable("character_id_table", "葵:1");
    const char* scripts[] = {
        "",
        "{ Main\n［Debug：*cut",
        "{ Main\n［踊る：］\n}",
        "{ Main\n［@Call：Main］\n}",
        "{ Main\n［@Parallel：］\n［@Call：Main］\n［@Call：Main］\n［@End：］\n}",
        "{ "
        "Main\n［キャラ作成：a］\n［@Parallel：］\n［@Sequence：］\n［待：1］\n［Debug：*late］\n［@"
        "End：］\n［キャラ表情：a、キャラ名：葵］\n}",
    };
    for (const char* script : scripts) {
        if (*script)
            AddScript("story", script);
        EXPECT_ANY_THROW(Await(Play())) << script;
        EXPECT_THAT(std::exchange(_endings, {}), ElementsAre(ADVEnding::Failed)) << script;
        StepSeconds(1.1f);
        EXPECT_THAT(TakeErrors(), testing::Each(testing::Not(testing::HasSubstr("Temp"))));
    }
    Await(PlayLines("［Debug：*fine］"));
    EXPECT_EQ(_marks, "fine");
}

TEST_F(ADVInstanceManagerTest, ClosingStopsTheScriptAndWaitsForTheFinishAction)
{
    const Completion<> report;
    AddScript("story",
              "{ Main\n［@Parallel：］\n［@Sequence：］\n［待：1］\n［Debug：*late］\n［@End：］\n早\n\n［@End：］\n}");
    const Task<> play = Play({.OnFinish = [&](ADVEnding ending) {
        _endings.push_back(ending);
        return report.Get();
    }});
    const Ref<ADVStarter> stage = Stage();
    const Task<> first = stage->DestroyAsync(), second = stage->DestroyAsync();
    StepSeconds(2);
    EXPECT_TRUE(stage && play.IsRunning() && second.IsRunning());

    report.Complete();
    EXPECT_TRUE(!stage && first.IsDone() && second.IsDone() && play.IsDone());
    EXPECT_EQ(_marks, "");
    EXPECT_THAT(_endings, ElementsAre(ADVEnding::Regular));
}

TEST_F(ADVInstanceManagerTest, TheStoryEndsEvenIfItsFinishActionFails)
{
    AddScript("story", "{ Main ［待：1］}");
    const Task<> play = Play({.OnFinish = [](ADVEnding) -> Task<> { throw std::runtime_error("offline"); }});
    const Ref<ADVStarter> stage = Stage();
    EXPECT_THROW(Await(play), std::runtime_error);
    EXPECT_TRUE(play.IsFailed() && !stage);
    Await(PlayLines(""));
}

TEST_F(ADVInstanceManagerTest, DestroyingTheParentCancelsTheStory)
{
    const Ref<Node> parent = Node::New();
    AddScript("story", "{ Main ［待：1］\n［Debug：*late］}");
    const Task<> play = Play({.Parent = parent});
    Stage()->ScenePlayer()->SkipSceneAsync().Forget();
    Destroy(parent);
    ExpectError("ADVが再生途中で終了しました");
    StepSeconds(2);
    EXPECT_TRUE(play.IsCancelled());
    EXPECT_FALSE(ADVPlayParams::Instance().IsSkipMode);

    Await(PlayLines("［Debug：*next］"));
    EXPECT_EQ(_marks, "next");
    EXPECT_THAT(_endings, ElementsAre(ADVEnding::Abandoned, ADVEnding::Regular));
}

} // namespace

} // namespace Orvel::ADV
