#include "framework/adv/ADVSoundManager.h"
#include "engine/audio/testing/TestSounds.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/testing/ScenarioTest.h"

namespace Orvel::ADV {

namespace {

using namespace TestSounds;
using testing::ElementsAre;

class ADVSoundManagerTest : public ScenarioTest {
protected:
    ADVSoundManagerTest()
    {
        InstallSheet("bgm/daily", {{2, "daily", 0.5f, 60000}});
        InstallSheet("adv/ondemand/bgm/night", {{0, "night", 0.25f, 60000}});
        InstallSheet("adv/se/AdvSE", {{10, "door", 0.1f, 1000}});
        InstallSheet("adv/ondemand/voice/story", {{20, "v1", 0.1f, 5000}, {21, "v2", 0.1f, 5000}});
        AddTable("sound_bgm_table", "日常:bgm/daily(2)");
        AddTable("sound_se_table", "扉:door");
    }
};

TEST_F(ADVSoundManagerTest, OnlyTheMusicContinuesAfterTheStoryEnds)
{
    Sound::BGMPlayer music;
    ADVPlayParams::Instance().BgmPlayer = &music;
    const Task<> play = PlayLines("［音BGM：日常、時間：0、ボリューム：50］\n一\n\n［音BGM：night、時間：0］\n［音SE：d"
                                  "oor、ループ：1、終了待ち：1］\n［音Voice：v1］\n二");
    Step(10);
    EXPECT_NEAR(OutputLevel(), 0.25f, 0.001f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(2));
    TapPage();
    StepSeconds(2);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(0, 10, 20));

    Await(Stage()->DestroyAsync());
    Step(10);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(0));
}

TEST_F(ADVSoundManagerTest, TheScriptCanWaitForASoundEffect)
{
    const Task<> play = PlayLines("［音SE：扉、終了待ち：1］");
    StepSeconds(0.9f);
    EXPECT_TRUE(play.IsRunning());
    Await(play, 0.3f);
}

TEST_F(ADVSoundManagerTest, AutoModeWaitsUntilTheVoiceEnds)
{
    const Task<> play =
        PlayLines("［音Voice：v1］\n一\n\n［音Voice：v2］\n二\n\n［@SetSelect：］\n［@Selection：好］\n［@End：］");
    Get<ADVMessageManager>()->SetAutoOn(true);
    StepSeconds(5.9f);
    EXPECT_TRUE(Shows("一"));
    StepSeconds(0.3f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(21));
    Stage()->ScenePlayer()->SkipSceneAsync().Forget();
    Step(10);
    EXPECT_THAT(PlayingCueIds(), ElementsAre());
}

TEST_F(ADVSoundManagerTest, ReplayingAVoiceDoesNotStopTheCurrentVoice)
{
    const Task<> play = PlayLines("［音Voice：v1］\n一\n\n二");
    TapPage();
    Get<ADVSoundManager>()->PlayVoice("v2");
    Press("menuArrow");
    Press("backlog");
    StepSeconds(0.5f);
    Press("replay");
    StepSeconds(0.6f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(21, 20));
    TapAt({5, 5});
    Step(5);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(21));
}

TEST_F(ADVSoundManagerTest, TheVoiceVolumeAppliesToEveryCharacter)
{
    struct Speaker : Component, Sound::IVoiceController {
        Playback PlayVoice(std::string_view, bool) override { return {}; }
        void StopVoice() override {}
        void TogglePause(bool) override {}
        void SetVolume(float value) override { volume = value; }
        float volume = 1;
    };
    const Task<> play = PlayLines("一");
    const Ref<Speaker> gone = Make<Speaker>(), staying = Make<Speaker>();
    Get<ADVSoundManager>()->AddCharacterVoiceController("a", gone);
    Get<ADVSoundManager>()->AddCharacterVoiceController("b", staying);
    Destroy(gone->GetNode());
    ADVPlayParams::Instance().VoiceVolume.Set(0.3f);
    EXPECT_EQ(staying->volume, 0.3f);
    EXPECT_FALSE(Get<ADVSoundManager>()->GetCharacterVoiceController("a"));
}

} // namespace

} // namespace Orvel::ADV
