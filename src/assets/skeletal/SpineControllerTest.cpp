#include "assets/skeletal/SpineController.h"

#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/skeletal/AtlasMerge.h"
#include "assets/testing/LocalResources.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/skeleton/SkeletonGraphic.h"

using namespace Orvel::Spine;
using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

class SpineControllerTest : public GalleryTest {
protected:
    static Ref<UISpineController> NewController()
    {
        return Show(R"(<UISpineController _defaultSkinName="00" _defaultScale="0.5">
                         <with><SkeletonGraphic id="_skeletonGraphic"/></with>
                       </UISpineController>)")
            ->Get<UISpineController>();
    }

    static const Skeleton& SkeletonOf(Ref<UISpineController> controller)
    {
        return *controller->GetGraphic()->GetSkeleton();
    }

    LocalResources _resources{{{"ondemand/spine_mob/bad.motions.txt", ToBytes("limp")},
                               {"ondemand/spine_mob/Animations/limp.motion.txt",
                                ToBytes(R"("limp": {"bones": {"tail": {"x": [[0, 1]]}}})")}}};
    std::shared_ptr<IAssetLoader> _loader =
        std::make_shared<Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader>(
            "ondemand/spine_mob/");
};

} // namespace

TEST_F(SpineControllerTest, AWalkingFigureWavesAndThenWalksOn)
{
    OpenPage("Figures");
    const auto walker = Named("walker")->Get<UISpineController>();
    SkeletonTracks& tracks = walker->GetGraphic()->Tracks();
    StepUntil([&] { return tracks.MotionOn(0) == "mob_walk_01"; });

    Press("穿雨衣");
    EXPECT_EQ(SkeletonOf(walker).AttachmentIn(SkeletonOf(walker).Data().SlotIndex("coat"))->name, "coat.rain");
    Press("揮手");
    EXPECT_EQ(tracks.MotionOn(0), "wave");
    Await(walker->WaitUntilPlayAnimationAsync());
    EXPECT_EQ(tracks.MotionOn(0), "mob_walk_01");
    EXPECT_FALSE(tracks.OnComplete.HasListeners());
}

TEST_F(SpineControllerTest, TheCombinedPartsOfAFigureShareOneTexture)
{
    const auto plain = NewController();
    const auto mixed = NewController();
    Await(plain->InitializeAsync(_loader, "spine_mob_body_01", {"greetings"}, 2));
    Await(mixed->InitializeWithPartsAsync(_loader, "spine_mob_body_02", "00", {"greetings"}, 2,
                                          {"spine_mob_face_03", "spine_mob_hair_07"}));

    EXPECT_EQ(SkeletonOf(plain).Data().scale, 1);
    EXPECT_EQ(SkeletonOf(plain).Data().MotionNamed("wave"), SkeletonOf(mixed).Data().MotionNamed("wave"));
    EXPECT_EQ(mixed->GetGraphic()->GetMesh().parts.size(), 1u);
    const int fringe = SkeletonOf(mixed).Data().SlotIndex("fringe");
    EXPECT_NE(SkeletonOf(mixed).AttachmentIn(fringe), SkeletonOf(mixed).Data().SkinNamed("00")->Find(fringe, "fringe"));
}

TEST_F(SpineControllerTest, ATownCharactersFaceChangesWithTheirMotion)
{
    _resources.Publish({{"ondemand/spine/spine_chara_8110000.png", LocalResources::Png(768, 352)}});
    const auto controller = Show(R"(<UISpineController _defaultSkinName="normal">
                                      <with><SkeletonGraphic id="_skeletonGraphic"/></with>
                                    </UISpineController>)")
                                ->Get<UISpineController>();
    Await(controller->InitializeAsync(
        std::make_shared<Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader>(
            "ondemand/spine/"),
        "spine_chara_8110000"));

    controller->SetSkin("reverse");
    for (const auto [motion, face] : {std::pair{"00_stay", "normal"}, {"06_talk_A", "talk"}, {"07_talk_B", "joy"}}) {
        controller->SetAnimation(motion);
        Step(2);
        EXPECT_EQ(SkeletonOf(controller).AttachmentIn(0)->name, face);
    }
}

TEST_F(SpineControllerTest, TheErrorNamesAMissingOrBrokenFile)
{
    const auto controller = NewController();
    EXPECT_THAT([&] { Await(controller->InitializeAsync(_loader, "spine_mob_body_01", {"bad"})); },
                ThrowsMessage<std::runtime_error>(HasSubstr("Error reading animation: limp")));
    EXPECT_THAT([&] { Await(controller->InitializeAsync(_loader, "nobody")); },
                ThrowsMessage<std::runtime_error>(HasSubstr("nobody")));
    Step(5);
    // Both files of the figure are missing, and were requested at the same time. The first error was thrown above. The
    // second one is only logged.
    ExpectError("nobody");
}

TEST(AtlasMerge, APartReplacesTheBasePictureOfTheSameName)
{
    struct Case {
        Box place;
        std::array<int, 4> region;
    };
    const std::array atlases{Atlas::Parse("\nbase.png\n512 512\nhair 0 0 8 8 0 0 0 8 8 -1\n"),
                             Atlas::Parse("\npart.png\n256 256\nhair 10 20 30 40 0 0 0 30 40 -1\n")};
    for (const auto& [place, expected] :
         {Case{{0.5f, 0, 0.25f, 0.5f}, {522, 276, 30, 40}}, Case{{0.5f, 0, 0.125f, 0.25f}, {517, 394, 15, 20}}}) {
        const std::array places{Box{0, 0, 0.5f, 1}, place};
        const Atlas merged = MergeAtlases(atlases, places, std::make_shared<AtlasPage>(AtlasPage{"", 1024, 512}));
        ASSERT_EQ(merged.regions.size(), 2u);
        for (const AtlasRegion& region : merged.regions) {
            EXPECT_EQ((std::array{region.x, region.y, region.width, region.height}), expected);
            EXPECT_EQ(region.drawnSize, (Vector2{30, 40}));
        }
    }
}
