#include "engine/widgets/Button.h"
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

TEST_F(MapTest, ThingsOnTheMapLeadSomewhere)
{
    const auto tap = [](int map, std::string_view thing) {
        MapModel::Instance()->ChangeMapId(map);
        Open("Map");
        StepUntil([&] { return bool(Named(thing)); });
        Named(thing)->Get<Button>()->Click(); // it may lie outside the view
    };
    tap(2, "television");
    Press("下樓");
    AwaitScreen("LiveModeSelect");
    tap(3, "found"); // the server knows where to
    AwaitScreen("ExchangeShopList");
    tap(2, "routes");
    Press("go");
    AwaitScreen("QuestMap");
}

} // namespace
