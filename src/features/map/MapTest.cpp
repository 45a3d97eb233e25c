#include "features/map/MapModel.h"
#include "features/map/MapPresenter.h"
#include "master/town/MapMaster.h"
#include "net/testing/ScreenTest.h"

namespace {

class MapTest : public ScreenTest {};

TEST_F(MapTest, TheAreasLeadFromOneMapToAnother)
{
    Open("Map");
    const int first = MapModel::Instance()->CurrentMapId;
    EXPECT_TRUE(Shows(MapMaster::Get(first)->Name));

    const int other = first == 1 ? 2 : 1;
    Press("areaMap");
    Press(MapMaster::Get(other)->Name);
    StepUntil([&] { return !Named("areas"); });
    EXPECT_EQ(MapModel::Instance()->CurrentMapId, other);

    // The back key first closes the areas.
    Press("areaMap");
    StepUntil([&] { return bool(Named("areas")); });
    PressKey(Key::Escape);
    EXPECT_FALSE(Named("areas"));
    GoBackTo("Home");
}

} // namespace
