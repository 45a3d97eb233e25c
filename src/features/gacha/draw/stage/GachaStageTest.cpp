#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/graphics/world/Camera.h"
#include "engine/testing/WidgetTest.h"
#include "features/gacha/draw/stage/GachaBackground.h"
#include "features/gacha/draw/stage/GachaCircularFlare.h"
#include "features/gacha/draw/stage/GachaStageFitters.h"

namespace {

class GachaStageTest : public WidgetTest {
protected:
    static void ExpectPlace(PlaceOf place, Vector3 expected)
    {
        EXPECT_LT(Distance(place.rect->WorldPosition(), expected), 1e-3f) << place.rect->WorldPosition();
    }
};

TEST_F(GachaStageTest, ALightThatReachesTheEndOfItsLineReappearsAtTheStart)
{
    const Ref<Node> root = Show(R"(
        <World>
          <GachaBackground name="lights" _unitBase="@template" _morphPlacements="@low @high">
            <GachaBackgroundPlacement name="low" FirstTrans="@low/first" LastTrans="@low/last">
              <Node name="first" pos="0 0"/><Node name="last" pos="8 0"/>
            </GachaBackgroundPlacement>
            <GachaBackgroundPlacement name="high" FirstTrans="@high/first" LastTrans="@high/last">
              <Node name="first" pos="0 4"/><Node name="last" pos="8 4"/>
            </GachaBackgroundPlacement>
            <Node name="units">
              <Node name="template"><with><GachaBackgroundUnit/></with></Node>
              <Sprite repeat="5"><with><GachaBackgroundUnit/></with></Sprite>
            </Node>
          </GachaBackground>
        </World>)");
    const auto lights = root->Find<GachaBackground>();
    const auto places = [&] {
        std::vector<float> all;
        for (const auto& unit : lights->Units())
            all.push_back(std::round(unit->GetRect()->WorldPosition().x * 10) / 10);
        return all;
    };
    const auto placesAt = [&](float offset) {
        lights->SetIndexOffset(offset);
        Step();
        return places();
    };
    EXPECT_THAT(placesAt(0), testing::ElementsAre(0, 2, 4, 6, 8));
    EXPECT_THAT(placesAt(100), testing::ElementsAre(0, 2, 4, 6, 8));
    EXPECT_THAT(placesAt(50), testing::ElementsAre(4, 6, 0, 2, 4));
    EXPECT_THAT(placesAt(-25), testing::ElementsAre(6, 0, 2, 4, 6));

    lights->SetActive(false);
    const Subscription clip = Frame::Hook(FrameStep::Animation, Owner::Program(), [&] {
        lights->SetActive(true);
        lights->SetIndexOffset(50);
    });
    Step();
    clip.End();
    EXPECT_THAT(places(), testing::ElementsAre(4, 6, 0, 2, 4))
        << "the lights must be in place in the same frame in which a clip activates them";
}

TEST_F(GachaStageTest, AMeterFillsUpFromEmpty)
{
    const auto figure = Show("<Image><with><GachaMeterFill/></with></Image>")->Get<Image>();
    const auto emptyShare = [&] { return figure->GetMesh().vertices.at(0).extra.x; };
    StepSeconds(1);
    EXPECT_EQ(emptyShare(), 0);

    const Subscription rarity = Frame::Hook(FrameStep::Tasks, Owner::Program(), [&] {
        figure->SetMaterial(std::make_shared<Material>("Gacha/Silhouette"));
    });
    Step();
    rarity.End();
    EXPECT_EQ(emptyShare(), 1);
    StepSeconds(1);
    EXPECT_EQ(emptyShare(), 0);
}

TEST_F(GachaStageTest, CardLightsAreArrangedClockwiseFromTheTop)
{
    const Ref<Node> root = Show(R"(
        <World>
          <GachaCircularFlare _radius="3" _interval="0.1" _duration="0.2" _controllerBase="@card" _flareGlow="@glow" _flareStreak="@streak" _flareShimmer="@shimmer"
                              _flareAnimationDirector="@halo" _colors="#000 #f00 #0f0 #00f #fff #fff #fff #fff" _intensities="1 1 1 1 2 2 2 2" _scales="1 1 1 1 1.5 1.5 1.5 1.5">
            <LensFlare name="card" lamp="@Position" middle="@Center" active="no">
              <Node name="Position"/><Node name="Center"/><FlareImage name="glow"/><FlareImage name="streak"/><FlareImage name="shimmer"/><Node name="halo"/>
            </LensFlare>
          </GachaCircularFlare>
        </World>)");
    const auto ring = root->Find<GachaCircularFlare>();
    ring->Initialize({1, 2, 3, 4});
    ring->PlayAsync({}).Forget();
    StepSeconds(1);

    const std::vector<Vector3> places{{0, 3, 0}, {3, 0, 0}, {0, -3, 0}, {-3, 0, 0}};
    for (int index = 0; index < 4; ++index) {
        const Ref<LensFlare>& flare = ring->Flares().at(index);
        ExpectPlace(flare->GetNode()->Find<FlareImage>(), places[index]);
        EXPECT_EQ(flare->GetNode()->AtPath("halo")->IsActive(), index == 3);
        EXPECT_FLOAT_EQ(flare->Scale(), index == 3 ? 1.5f : 1);
    }
}

TEST_F(GachaStageTest, TheCameraShowsLessHeightOnAWiderScreen)
{
    struct {
        int width, height;
        float size, view;
    } cases[] = {{1440, 1080, 10.743055f, 63.631943f}, {1920, 1080, 8.5764f, 50.80f}, {2400, 1080, 6.5f, 38.5f}};
    for (const auto& [width, height, size, view] : cases) {
        Screen::SetSize(width, height);
        Step();
        const auto camera = Show("<World><Camera><with><GachaCameraScaler/></with></Camera></World>")->Find<Camera>();
        Step();
        EXPECT_NEAR(camera->ViewSize(), size, 1e-3f) << width;
        EXPECT_NEAR(camera->FieldOfView(), view, 0.01f) << width;
    }
}

TEST_F(GachaStageTest, ObjectsAreAdjustedToAWideScreenBeforeTheyAppear)
{
    Screen::SetSize(2160, 1080);
    Step();
    const Ref<Node> root = Show(R"(
        <World active="no">
          <with><GachaAnimationPositionAdjuster _targets="@stage" _position2="0 0 3.2" _adjustZ="yes"/></with>
          <Node name="stage"/>
        </World>)");
    const Subscription show = Frame::Hook(FrameStep::Tasks, Owner::Program(), [root] { root->SetActive(true); });
    Step();
    show.End();
    ExpectPlace(root->AtPath("stage"), {0, 0, 1.6f});
}

TEST_F(GachaStageTest, AGridIsCentredOnItsNode)
{
    const Ref<Node> root = Show(R"(
        <World><GachaAnimationGridLayout _baseSprite="@sign" _count="3 1" _space="2 2"><Sprite name="sign"/></GachaAnimationGridLayout></World>)");
    const auto grid = root->Find<GachaAnimationGridLayout>();
    for (int column = 0; column < 3; ++column)
        ExpectPlace(grid->GetNode()->Child(column + 1), {2.0f * float(column) - 2, 0, 0});
    grid->Destroy();
    EXPECT_EQ(grid->GetNode()->ChildCount(), 1);
}

} // namespace
