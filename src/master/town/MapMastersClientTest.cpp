#include "engine/math/Vector2.h"
#include "engine/math/Vector3.h"
#include "master/characters/AppearanceMasters.h"
#include "master/testing/FillTable.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"

using testing::ElementsAre;

namespace {

TEST(MapMastersTest, AListOfMapPointsEndsAtTheFirstEmptyPoint)
{
    const MapSpotMaster spot{.Position1X = 10, .Position1Y = 20, .Position2Y = 5, .Position4X = 30, .Position4Y = 40};
    EXPECT_THAT(spot.Positions(), ElementsAre(Vector2{10, 20}, Vector2{0, 5}));
    const MapSpotMaster full{.Position1X = 1, .Position2X = 2, .Position3X = 3, .Position4X = 4, .Position5Y = 5};
    EXPECT_EQ(full.Positions().at(4), (Vector2{0, 5}));

    // A path may begin at (0, 0). If a later point is (0, 0), the path has ended before it.
    const MapMobMaster walker{.WayPoint1X = 200, .WayPoint1Y = 50, .WayPoint3X = 300, .WayPoint3Y = 60};
    EXPECT_THAT(walker.WayPoints(), ElementsAre(Vector3{0, 0, 0}, Vector3{200, 50, 0}));
}

TEST(MapMastersTest, APedestrianKeepsTheSameRandomLook)
{
    FillTable<MobBodyVariantMaster>({{.Id = 1, .Skin = 2, .SpineId = 4}, {.Id = 2, .Skin = 2, .SpineId = 5}});
    const MapMobMaster mob{.Skin = 2};
    const std::vector<std::string> look = mob.Parts();
    EXPECT_EQ(mob.Parts(), look);
    EXPECT_EQ(MapMobMaster{.Skin = 3}.Parts().at(0), "spine_mob_body_01");

    std::set<std::string> seen;
    for (int draw = 0; draw < 500; ++draw) {
        mob.GenerateMobParts();
        seen.insert(mob.Parts().begin(), mob.Parts().end());
    }
    EXPECT_EQ(seen.size(), 2u + 3 + 20);
    EXPECT_THAT(seen, testing::IsSupersetOf(
                          {"spine_mob_body_04", "spine_mob_face_03", "spine_mob_hair_01", "spine_mob_hair_20"}));
}

TEST(MapMastersTest, AButtonWithoutATextIsLeftOut)
{
    const MapObjectMaster screen{.ButtonHref1 = "scene,Home", .ButtonText2 = "Shop", .ButtonHref2 = "scene,Shop"};
    EXPECT_THAT(screen.GetButtonInfos(), ElementsAre(testing::Pair("Shop", "scene,Shop")));
}

} // namespace
