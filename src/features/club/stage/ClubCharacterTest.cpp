#include "features/club/stage/ClubCharacter.h"

#include "assets/testing/ResourceServer.h"
#include "engine/graphics/world/Sprite.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"
#include "shared/objects/Card.h"

namespace {

using SDPose = ClubCharacter::SDPose;

class ClubCharacterTest : public EngineTest {
protected:
    const Ref<ClubCharacter> _dancer = Instantiate(Layouts::Load<ClubCharacter>("ClubCharacter"));
    const Ref<ClipPlayer> _clips = _dancer->GetNode()->Get<ClipPlayer>();
};

TEST_F(ClubCharacterTest, StoppingADanceBeforeItBeginsDoesNotPreventIt)
{
    _dancer->PlayGood();
    StepSeconds(0.2f);
    _dancer->StopGood(SDPose::Bad);
    EXPECT_EQ(_dancer->CurrentPose(), SDPose::Bad);

    StepSeconds(0.25f);
    EXPECT_EQ(_dancer->CurrentPose(), SDPose::Good);
    EXPECT_FALSE(_clips->IsPlaying("Good"));
    StepSeconds(0.42f);
    _dancer->PlayRhythm();
    _dancer->PlayTap();
    for (const char* clip : {"Idle", "Good", "Rhythm", "Jump"})
        EXPECT_TRUE(_clips->IsPlaying(clip)) << clip;
}

TEST_F(ClubCharacterTest, ADanceThatFadesOutSlowsDownUntilTheDancerStandsUpright)
{
    _dancer->Play("Good");
    _dancer->FadeOutGood();
    float reached = 0;
    StepUntil([&] {
        reached = std::max(reached, _clips->State("Good")->NormalizedTime());
        return !_clips->IsPlaying("Good");
    });
    EXPECT_NEAR(reached, 0.2475f, 0.001f);
}

TEST_F(ClubCharacterTest, StoppingAFadingDanceLetsTheNextOnePlayAtFullSpeed)
{
    _dancer->Play("Good");
    _dancer->FadeOutGood();
    StepSeconds(0.5f);
    _dancer->StopGood(SDPose::Normal);
    _dancer->PlayGood();
    StepSeconds(6);

    EXPECT_TRUE(_clips->IsPlaying("Good"));
    EXPECT_EQ(_clips->State("Good")->speed, 1);
}

TEST_F(ClubCharacterTest, AfterAShortHoldTheDancerGoesStraightToTheFinalMotion)
{
    _dancer->PlayLong();
    StepSeconds(0.1f);
    _dancer->StopLong(true);
    StepSeconds(0.15f);

    EXPECT_FALSE(_clips->IsPlaying("Long_m"));
    EXPECT_TRUE(_clips->IsPlaying("Long_e"));
}

TEST_F(ClubCharacterTest, ACharacterWithoutPicturesStaysHidden)
{
    ResourceServer server;
    const auto manager = RevisionManager::Create();
    LocalResources::Changes pictures;
    for (const SDPose pose : {SDPose::Normal, SDPose::Good, SDPose::Bad})
        pictures[Shared::Objects::Card::GetSDImagePath(pose, 1, false)] = LocalResources::Png(8, 8, Color::White);
    server.Publish(pictures);
    Await(server.AnnounceAsync());
    const auto hidden = server.Current().Folder() / "ondemand";
    const auto away = hidden.parent_path() / "away";

    std::filesystem::rename(hidden, away);
    Await(_dancer->LoadAsync(1, SDPose::Good), 20);
    const auto hasPicture = [&] {
        return std::ranges::any_of(_dancer->GetNode()->FindAll<Sprite>(), [](const Ref<Sprite>& sprite) {
            return sprite->GetPicture() && sprite->Alpha() > 0;
        });
    };
    ExpectError("Cannot fetch ondemand/sd_card_chara");
    EXPECT_FALSE(hasPicture());

    std::filesystem::rename(away, hidden);
    StepSeconds(5);
    Await(_dancer->LoadAsync(1, SDPose::Good));
    EXPECT_TRUE(hasPicture());
}

} // namespace
