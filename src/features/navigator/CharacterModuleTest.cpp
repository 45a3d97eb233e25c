#include "features/navigator/CharacterModule.h"

#include "assets/testing/LocalResources.h"
#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/audio/CueSheets.h"
#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"
#include "features/navigator/Live2DCharacter.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/scene/SceneManager.h"
#include "master/MasterLoader.h"
#include "master/characters/CharacterMaster.h"
#include "net/testing/LoggedInTest.h"
#include "shared/Player.h"

namespace {

using enum Live2DUIChatCategory;
using enum Live2DUIPosition;

class CharacterModuleTest : public LoggedInTest {
protected:
    CharacterModuleTest()
    {
        TestModels::Install();
        _module = Await(SceneManager::LoadModuleAsync<CharacterModule>());
    }

    static CharacterModule::LoadingCharacter Person(int id, int clothId = 0)
    {
        return {CharacterMaster::Get(id), clothId};
    }
    static Ref<Label> Message() { return Named("bubble")->Find<Label>(); }
    static bool IsWindowOpen() { return Named("bubble")->GetRect()->Scale().x > 0; }

    std::vector<std::string> Models() const
    {
        std::vector<std::string> names;
        for (const auto& model : _module->GetNode()->FindAll<Live2DCharacterController>(WithInactive))
            names.push_back(model->GetNode()->Name());
        return names;
    }

    Ref<CharacterModule> _module;
};

TEST_F(CharacterModuleTest, ATapShowsTheWholeSpokenLineAtOnce)
{
    Await(_module->ShowAsync(Person(12), LoginBonus, Left));
    EXPECT_EQ(Message()->Text(), "今天的份，我用微波爐幫你收到了。");
    EXPECT_TRUE(Labelled(CharacterMaster::Get(12)->FirstName));
    StepSeconds(0.5f);
    EXPECT_NEAR(Message()->VisibleCharacters(), 6, 1);

    Press("figure");
    EXPECT_EQ(Message()->VisibleCharacters(), 16);
    StepSeconds(2.5f);
    EXPECT_TRUE(IsWindowOpen());
    StepSeconds(1);
    EXPECT_FALSE(IsWindowOpen());

    Press("figure");
    EXPECT_TRUE(_module->IsMessagePlaying());
    Await(_module->TalkAsync(Training, true));
    EXPECT_EQ(Message()->Text(), "訊號變強了！你動了哪一條線？");
}

TEST_F(CharacterModuleTest, MovingAVisibleCharacterDoesNotLoadTheModelAgain)
{
    Await(_module->ShowAsync(Person(811), {}, Center));
    const auto model = _module->GetLive2DCharacter()->Controller();
    Orvel::AssetManagement::MasterLoader::ClearCacheAll(); // as an update of the tables does
    Await(_module->ShowAsync(Person(811), MenuCommon, Right));
    Await(_module->ShowRandomAsync(Left, false));
    EXPECT_EQ(_module->GetLive2DCharacter()->Controller(), model);
    EXPECT_EQ(Named("bubble")->Parent()->GetRect()->LocalPosition().x, -525);
    EXPECT_FALSE(IsWindowOpen());

    Await(_module->ShowRandomAsync(Left, true));
    EXPECT_THAT(Models(), testing::ElementsAre(testing::StartsWith("live2d_card_chara_0001")));
}

TEST_F(CharacterModuleTest, OnlyTheLastRequestedCharacterIsShown)
{
    for (const int frames : {0, 1, 6, 13, 14, 15, 16, 17, 18, 25}) {
        Await(_module->ShowAsync(Person(11), {}, Center));
        StepSeconds(0.3f);
        _module->ShowAsync(Person(12, 122001), MenuCommon, Center).Forget();
        Step(frames);
        Await(_module->ShowAsync(Person(11), MenuCommon, Center));
        StepSeconds(0.3f);

        ASSERT_THAT(Models(), testing::ElementsAre("live2d_chara_0110001")) << frames;
        EXPECT_EQ(_module->LoadedCharacter(), Person(11));
        EXPECT_EQ(_module->GetLive2DCharacter()->Controller()->CrossFader()->Opacity(), 1) << frames;
    }

    _module->ShowAsync(Person(12), MenuCommon, Center).Forget();
    Step(14);
    Await(_module->HideAsync());
    StepSeconds(0.5f);
    EXPECT_TRUE(Models().empty());
    EXPECT_FALSE(IsWindowOpen());
}

TEST_F(CharacterModuleTest, ACharacterWithoutAModelNeitherAppearsNorSpeaks)
{
    Orvel::Addons::Live2D::Live2DAssetLoader::SetLoader(nullptr);
    Await(_module->ShowAsync(Person(11), MenuCommon, Center));
    Await(_module->TalkAsync(MenuCommon, false));
    _module->ResetCamera();
    EXPECT_FALSE(_module->LoadedCharacter());
    EXPECT_FALSE(IsWindowOpen());
    EXPECT_THROW(Await(_module->ShowAsync(811, {}, Center)), std::invalid_argument);
}

TEST_F(CharacterModuleTest, ACharacterAppearsEvenIfTheVoiceDownloadFails)
{
    const LocalResources resources({{CueSheets::RelativePathOf(CharacterMaster::Get(11)->VoiceFilePath()), Bytes(10)}});
    BreakOffAllDownloads();
    Await(_module->ShowAsync(Person(11), MenuCommon, Center), 10);
    EXPECT_EQ(_module->LoadedCharacter(), Person(11));
}

TEST_F(CharacterModuleTest, AFavouriteCardsClothesOverrideTheChosenClothes)
{
    ChangePlayer("give 1 Card 213001");
    Player::Data->CharacterClothes = {{12, 777}, {21, 888}};
    FavoriteCardSaveData::Load().Save({213001, 999}, true);
    Await(_module->ShowAsync(21, {}, Center));
    EXPECT_EQ(_module->LoadedCharacter(), Person(21, 213001));
    Await(_module->ShowAsync(12, {}, Center));
    EXPECT_EQ(_module->LoadedCharacter(), Person(12, 777));

    Await(Await(_module->ShowLoginBonusAsync()));
    EXPECT_EQ(Models().size(), 1u);
    EXPECT_TRUE(IsWindowOpen());
}

TEST_F(CharacterModuleTest, DraggingAndZoomingHaveLimitsAndCanBeReset)
{
    Await(_module->ShowAsync(Person(11), {}, Center));
    Await(_module->OpenAsync());
    Frame::Hook(FrameStep::Update, _module.Get(), [this] {
        _module->SwipeMove();
        _module->PinchScaleCharacter();
    });
    const Ref<Camera> camera = _module->GetLive2DCharacter()->Controller()->CrossFader()->Live2DCharaCamera();
    const auto lift = [&, start = camera->GetTransform()->LocalPosition().y] {
        return camera->GetTransform()->LocalPosition().y - start;
    };

    constexpr int RestingThumb = 2;
    FingerDown({20, 300}, RestingThumb);
    FingerDown({960, 700});
    FingerMove({960, 800});
    EXPECT_NEAR(lift(), -0.58f * 100 / 1280, 0.002f);
    FingerMove({960, 100});
    EXPECT_NEAR(lift(), 0.1f, 0.002f);
    EXPECT_FLOAT_EQ(camera->ViewSize(), 0.58f);

    FingerDown({960, 150}, 1);
    FingerMove({960, 900}, 1);
    EXPECT_EQ(camera->ViewSize(), 0.29f);

    FingerUp({960, 900}, 1);
    FingerUp({960, 100});
    _module->ResetCamera();
    StepSeconds(0.3f);
    EXPECT_NEAR(lift(), 0, 0.002f);
    EXPECT_FLOAT_EQ(camera->ViewSize(), 0.58f);
}

TEST_F(CharacterModuleTest, OnAnUprightScreenTheModelFillsTheHeight)
{
    Await(_module->ShowAsync(Person(11), {}, Center));
    const auto display = _module->GetLive2DCharacter()->Controller()->CrossFader()->CharaDisplay();
    for (const int width : {540, 900}) {
        Screen::SetSize(width, 1200);
        Step();
        _module->RescaleCharacterSize();
        EXPECT_NEAR(display->GetRect()->WorldBounds().Bottom(), 0, 1) << width;
        EXPECT_NEAR(display->GetRect()->WorldBounds().Top(), 1200, 1) << width;
    }
}

} // namespace
