#include "assets/caches/TextureCache.h"
#include "engine/app/Frame.h"
#include "engine/canvas/CanvasGroup.h"
#include "features/gacha/draw/NewMemberAnimationModule.h"
#include "features/gacha/draw/newmember/NewMemberAnimationModel.h"
#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

using testing::ElementsAre;

namespace {

class NewMemberAnimationTest : public ScreenTest {
protected:
    // Gacha 1 is new, and its table row names two cards to announce. Gacha 2 is a rerun. Its row names no cards to
    // announce, so its pick-up cards are announced. Gacha 3 has not opened yet.
    NewMemberAnimationTest()
    {
        EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
            for (GachaMaster& gacha : gachas)
                gacha.ShowHomeAnimation = gacha.Id <= 3;
            gachas[0].HomeAnimationCardsPrimaryKey = {122001, 114001};
            gachas[1].HomeAnimationCardsPrimaryKey.clear();
            gachas[1].PickUpCardsPrimaryKey = {143001};
            gachas[1].Category = GachaCategory::Revival;
            gachas[2].StartDate = Date::Max();
        });
    }

    static std::string Shown()
    {
        for (const char* name : {"title", "message", "gachaLogo"}) {
            if (const Ref<Node> node = Named(name))
                return node->Get<Label>() ? node->Get<Label>()->Text() : name;
        }
        return "";
    }
};

TEST_F(NewMemberAnimationTest, EachNewGachaIsAnnouncedOnceTogetherWithItsCards)
{
    Open("Home");
    ASSERT_TRUE(NewMemberAnimationModule::HasPerformance());
    const auto module = Await(SceneManager::LoadModuleAsync<NewMemberAnimationModule>());
    const Task<> show = module->PlayAnimationAsync();

    std::vector<std::string> seen;
    for (int taps = 0; show.IsRunning() && taps < 200; ++taps) {
        if (const std::string shown = Shown(); !shown.empty() && (seen.empty() || seen.back() != shown))
            seen.push_back(shown);
        if (Named("message") || Named("gachaLogo") || Named("whole"))
            Press("跳過");
        StepSeconds(0.3f);
    }
    EXPECT_THAT(seen, ElementsAre("新成員報到", "這個電鍋還能發射。飯也快好了。", "可。……等等，你剛剛問什麼？",
                                  "gachaLogo", "他們回來了", "以下，是水位。", "gachaLogo"));
    EXPECT_FALSE(show.IsRunning());
    EXPECT_FALSE(NewMemberAnimationModule::HasPerformance());
}

TEST_F(NewMemberAnimationTest, SkippingEndsAVoiceLineThatIsStillPlaying)
{
    EditTable<GachaMaster>([](auto& gachas) { gachas[0].HomeAnimationCardsPrimaryKey = {114001}; });
    Open("Home");
    const auto module = Await(SceneManager::LoadModuleAsync<NewMemberAnimationModule>());
    const Task<> show = module->PlayAnimationAsync();
    StepUntil([] { return static_cast<bool>(Named("message")); });
    StepSeconds(3.5f);
    EXPECT_TRUE(Named("message")) << "the new member must still be speaking";
    Press("跳過");
    StepSeconds(0.2f);
    EXPECT_FALSE(Named("message"));
}

TEST_F(NewMemberAnimationTest, TheCharactersNameIsInvisibleBeforeTheReveal)
{
    Open("Home");
    const auto module = Await(SceneManager::LoadModuleAsync<NewMemberAnimationModule>());
    const Task<> show = module->PlayAnimationAsync();
    StepUntil([] { return static_cast<bool>(Named("characterName")); }, 20);
    EXPECT_EQ(CanvasGroup::AlphaOf(*Named("characterName")), 0);
}

TEST_F(NewMemberAnimationTest, TheGachaLogoIsInvisibleUntilItHasLoaded)
{
    EditTable<GachaMaster>([](auto& gachas) { gachas[0].HomeAnimationCardsPrimaryKey = {122001}; });
    Open("Home");
    const auto module = Await(SceneManager::LoadModuleAsync<NewMemberAnimationModule>());
    std::optional<float> firstAlpha;
    const Subscription look = Frame::Hook(FrameStep::Draw, Owner::Program(), [&] {
        if (const Ref<Node> logo = Named("gachaLogo"); logo && !firstAlpha)
            firstAlpha = logo->Get<Graphic>()->Alpha();
        // The home screen has already loaded the gacha's logo for a banner. The cache is cleared, so that the animation
        // has to load the logo again.
        TextureCache::Instance().ClearAll();
    });
    const Task<> show = module->PlayAnimationAsync();
    StepUntil([&] { return firstAlpha.has_value(); }, 60);
    EXPECT_EQ(firstAlpha, 0);
}

TEST_F(NewMemberAnimationTest, OnlyRareCardsSpeakAndMove)
{
    const NewMemberAnimationModel platinum(114001);
    EXPECT_TRUE(platinum.HasVoice() && platinum.HasPremiumCard());
    const NewMemberAnimationModel ep(122001);
    EXPECT_FALSE(ep.HasVoice() || ep.HasPremiumCard());
    EXPECT_EQ(ep.Card->IllustType, CardIllustType::LimitBreak);
}

} // namespace
