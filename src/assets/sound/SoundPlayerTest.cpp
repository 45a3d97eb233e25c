#include "assets/sound/SoundPlayer.h"

#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/testing/HeardSounds.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/layout/Layouts.h"
#include "engine/streams/Property.h"
#include "engine/testing/EngineTest.h"
#include "engine/widgets/Button.h"
#include "master/profile/ProfileMasters.h"

namespace {

using namespace TestSounds;
using testing::ElementsAre;
using testing::IsEmpty;

class SoundPlayerTest : public EngineTest {
protected:
    SoundPlayerTest() { Places::SetPackagedFolder(nothingPackaged.Path()); }

    TemporaryFolder nothingPackaged;
};

TEST_F(SoundPlayerTest, ReloadingTheSoundsMakesNewDownloadsAudible)
{
    const auto playAll = [] {
        SoundPlayer::SE().Play(OutgameSE::OK);
        SoundPlayer::PlayMap(12);
        Step();
        return OutputLevel();
    };
    EXPECT_EQ(playAll(), 0);

    InstallSheet("OutgameSE", {{.Id = 1, .Level = 0.5f}, {.Id = 2, .Level = 0.25f}});
    InstallSheet("voice/mapsound", {{.Name = "MapSound_12", .Level = 0.125f}});
    SoundPlayer::ReloadPlayerAcb();
    EXPECT_EQ(playAll(), 0.375f);

    InstallSheet("OutgameSE", {{.Id = 2, .Level = 0.5f}});
    SoundPlayer::ReloadPlayerAcb();
    EXPECT_EQ(playAll(), 0.625f);
}

TEST_F(SoundPlayerTest, AStampSpeaksOnlyWhenItHasAVoice)
{
    InstallSheet("voice/stamp", {{.Id = 0, .Name = "Stamp_12"}, {.Id = 1, .Name = "Stamp_1205"}});
    StampMaster stamp{.Id = 1205};
    SoundPlayer::PlayStamp(&stamp);
    SoundPlayer::PlayStamp(nullptr);
    EXPECT_THAT(PlayingCueIds(), IsEmpty());

    stamp.HasVoice = true;
    SoundPlayer::PlayStamp(&stamp);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(1));
}

TEST_F(SoundPlayerTest, MusicContinuesBetweenScreensThatShareATrack)
{
    InstallSheet("bgm/bgm_gachatop", {{.Level = 0.5f, .LengthMs = Cue::Endless}});
    InstallSheet("bgm/bgm_0001", {{.Level = -0.5f, .LengthMs = Cue::Endless}});
    BGMAttribute{"bgm_gachatop"}.Play();
    StepSeconds(1);
    BGMAttribute{"bgm_gachatop"}.Play();
    StepSeconds(0.25f);
    EXPECT_EQ(OutputLevel(), 0.5f);

    BGMAttribute().Play();
    StepSeconds(0.25f);
    EXPECT_NEAR(OutputLevel(), 0, 0.001f);
    StepSeconds(0.3f);
    EXPECT_EQ(OutputLevel(), -0.5f);
}

TEST_F(SoundPlayerTest, ASoundIsPlayedEveryTimeItsEventFires)
{
    HeardSounds sounds;
    Event<> click;
    Event<bool> change;
    EXPECT_EQ(&SoundExtensions::AddSE(click), &click);
    SoundExtensions::AddSE(change, OutgameSE::ToggleOn);

    click.Invoke();
    change.Invoke(false);
    click.Invoke();
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK, OutgameSE::ToggleOn, OutgameSE::OK));
}

TEST_F(SoundPlayerTest, EveryButtonOfASpinnerPlaysASound)
{
    HeardSounds sounds;
    const auto spinner = Instantiate(Layouts::Parse("<Row><Button/><Node><Button/></Node></Row>"));
    SoundExtensions::AddSE(spinner->Get<Component>());

    for (const Ref<Button>& button : spinner->FindAll<Button>())
        button->Click();
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK, OutgameSE::OK));
}

TEST_F(SoundPlayerTest, ASoundAddedToAStreamPlaysOnceForEachSubscriber)
{
    HeardSounds sounds;
    Property<int> index(3);
    const Stream<int> sounding = SoundExtensions::AddSE(index, OutgameSE::Select, 1);
    index.Set(4);

    std::vector<int> values;
    const Subscription first = sounding.Subscribe(Owner::Program(), [&](int value) { values.push_back(value); });
    sounding.Subscribe(Owner::Program(), [] {});
    EXPECT_THAT(sounds.Take(), IsEmpty());

    index.Set(5);
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Select, OutgameSE::Select));
    first.End();
    index.Set(6);
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Select));
    EXPECT_THAT(values, ElementsAre(4, 5));
}

} // namespace
