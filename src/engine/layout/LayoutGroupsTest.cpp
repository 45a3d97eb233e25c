#include "engine/canvas/Grid.h"
#include "engine/canvas/LineGroup.h"
#include "engine/canvas/SizeFitter.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"

namespace Engine {
namespace {

// Takes up room like a text. On one line, the text would be `_length` long. In a narrower rectangle it has several
// lines, each 10 high.
class Wrapping : public Component, public ILayoutElement {
public:
    float PreferredWidth() const override { return _length; }
    float PreferredHeight(float width) const override { return 10 * std::ceil(_length / std::max(width, 1.0f)); }

    void SetLength(float length)
    {
        _length = length;
        GetRect()->InvalidateLayout();
    }

private:
    Setting<float> _length{this, "length", 100};
};

class Backdrop : public Component, public ILayoutElement {
public:
    float PreferredWidth() const override { return 512; }
    float PreferredHeight(float) const override { return 256; }
    bool IsBackdrop() const override { return true; }
};

REGISTER_COMPONENT(Wrapping);
REGISTER_COMPONENT(Backdrop);

class LayoutGroupsTest : public EngineTest {
protected:
    // Builds the nodes inside a frame of 1000 × 500, whose bottom left corner is the origin.
    void Open(const std::string& xml)
    {
        Destroy(_frame);
        _frame = Instantiate(Layouts::Parse(R"(<Node size="1000 500" pivot="0 0">)" + xml + "</Node>"));
    }

    Ref<Node> Named(std::string_view name) const
    {
        for (const Ref<Node>& node : _frame->Branch()) {
            if (node->Name() == name)
                return node;
        }
        return nullptr;
    }

    Box PlaceOf(std::string_view name) const { return Named(name)->GetRect()->WorldBounds(); }

    struct Case {
        const char* xml;
        Box place; // the expected rectangle of the node that is named x
    };

    void ExpectPlaces(std::initializer_list<Case> cases)
    {
        for (const Case& each : cases) {
            Open(each.xml);
            EXPECT_EQ(PlaceOf("x"), each.place) << each.xml;
        }
    }

    Ref<Node> _frame;
};

TEST_F(LayoutGroupsTest, ANodesAttributesSetItsPositionAndSize)
{
    ExpectPlaces({
        {R"(<Node name="x"/>)", {0, 0, 1000, 500}},
        {R"(<Node name="x" stretch="10 20 30 40"/>)", {10, 40, 960, 440}},
        {R"(<Node name="x" stretch="10 20" pivot="top left" pos="5 0"/>)", {15, 20, 980, 460}},
        {R"(<Node name="x" size="100 50"/>)", {450, 225, 100, 50}},
        {R"(<Node name="x" size="fill 50"/>)", {0, 225, 1000, 50}},
        {R"(<Node name="x" anchor="bottom" pos="0 48" size="-96 220"/>)", {48, 48, 904, 220}},
        {R"(<Node name="x" anchor="top right" pos="-10 -20" size="40"/>)", {950, 440, 40, 40}},
        {R"(<Node name="x" anchor="center left" size="40" scale="2"/>)", {0, 210, 80, 80}},
        {R"(<Node name="x" anchor="0 0 0.5 1"/>)", {0, 0, 500, 500}},
        {R"(<Node name="x" maxSize="600 0"/>)", {200, 0, 600, 500}},
    });
}

TEST_F(LayoutGroupsTest, ANodeWithoutASizeFitsItsContent)
{
    ExpectPlaces({
        {R"(<Wrapping name="x" anchor="bottom left" length="300"/>)", {0, 0, 300, 10}},
        {R"(<Wrapping name="x" anchor="bottom" length="2500"/>)", {0, 0, 1000, 30}},
        {R"(<Wrapping name="x" anchor="bottom left" length="300" maxSize="100 0"/>)", {0, 0, 100, 30}},
        {R"(<Backdrop name="x" anchor="bottom left"/>)", {0, 0, 512, 256}},
        {R"(<Backdrop name="x" anchor="bottom left" width="120"><Backdrop/><Wrapping stretch="10" length="250"/></Backdrop>)",
         {0, 0, 120, 50}},
        {R"(<Node name="x" anchor="bottom left"><Row stretch="5" spacing="-10"><Wrapping repeat="3"/></Row></Node>)",
         {0, 0, 290, 20}},
        {R"(<Node name="x"><with><AspectFitter ratio="1"/></with></Node>)", {250, 0, 500, 500}},
        {R"(<Node name="x"><with><AspectFitter ratio="1" mode="Cover"/></with></Node>)", {0, -250, 1000, 1000}},
    });
}

TEST_F(LayoutGroupsTest, RowsAndColumnsDivideTheirSpaceAmongTheirChildren)
{
    ExpectPlaces({
        {R"(<Row padding="10" spacing="5"><Node width="100"/><Wrapping name="x"/></Row>)", {115, 10, 100, 480}},
        {R"(<Row align="right bottom"><Wrapping name="x"/><Node size="50"/></Row>)", {850, 0, 100, 10}},
        {R"(<Row align="center"><Node name="x" size="50"/></Row>)", {475, 225, 50, 50}},
        {R"(<Row><Node width="100"/><Node flex="1"/><Node name="x" flex="2"/></Row>)", {400, 0, 600, 500}},
        {R"(<Row><Node width="fill" maxSize="100 0"/><Node name="x" flex="1"/></Row>)", {100, 0, 900, 500}},
        {R"(<Row><Node width="70" active="no"/><Node stretch="0"/><Node name="x" width="9"/></Row>)", {0, 0, 9, 500}},
        {R"(<Row reverse="yes"><Node name="x" width="10"/><Node width="20"/></Row>)", {20, 0, 10, 500}},
        {R"(<Column spacing="5"><Wrapping length="1500"/><Wrapping name="x"/></Column>)", {0, 465, 1000, 10}},
        {R"(<Column align="left"><Wrapping name="x" length="1500"/></Column>)", {0, 480, 1000, 20}},
        {R"(<Column><Node height="100"/><Node name="x" size="auto fill"/></Column>)", {500, 0, 0, 400}},
        {R"(<Column><Row name="x"><Node width="900"/><Wrapping flex="1" length="300"/></Row></Column>)",
         {0, 470, 1000, 30}},
    });
}

TEST_F(LayoutGroupsTest, GridsFillRowByRow)
{
    ExpectPlaces({
        {R"(<Grid cell="300 100" spacing="50 10"><Node repeat="4"/><Node name="x"/></Grid>)", {350, 290, 300, 100}},
        {R"(<Grid columns="4"><Wrapping repeat="5" length="300"/><Node name="x"/></Grid>)", {250, 460, 250, 20}},
        {R"(<Grid columns="2" cell="100" align="center bottom"><Node repeat="2"/><Node name="x"/></Grid>)",
         {400, 0, 100, 100}},
        {R"(<Grid name="x" anchor="bottom left" columns="2" cell="100" padding="1"><Node repeat="3"/></Grid>)",
         {0, 0, 202, 202}},
    });
}

TEST_F(LayoutGroupsTest, AnInactiveGroupStillUpdatesItsSizeAtOnce)
{
    Open(R"(<Column name="panel" anchor="top left" width="100" active="no">
              <Wrapping name="text"/> <Node name="gap" height="5"/> <Node name="last" height="20"/>
            </Column>)");
    EXPECT_EQ(PlaceOf("panel").height, 35);

    Named("text")->Get<Wrapping>()->SetLength(400);
    EXPECT_EQ(PlaceOf("last"), (Box{0, 435, 100, 20}));
    Named("gap")->SetActive(false);
    EXPECT_EQ(PlaceOf("panel").height, 60);
    Named("panel")->GetRect()->SetWidth(200);
    EXPECT_EQ(PlaceOf("panel").height, 40);
    Named("last")->MoveFirst();
    EXPECT_EQ(PlaceOf("last").Top(), 500);
    Destroy(Named("last"));
    EXPECT_EQ(PlaceOf("panel").height, 20);
}

TEST_F(LayoutGroupsTest, DisabledGroupsDoNotMoveTheirChildren)
{
    Open(R"(<Column name="panel" anchor="top left" width="300">
              <with><SizeFitter vertical="yes"/></with>
              <Wrapping name="first"/> <Wrapping name="second"/>
            </Column>)");
    const Box second = PlaceOf("second");
    Named("panel")->Get<SizeFitter>()->SetEnabled(false);
    Named("panel")->Get<Column>()->SetEnabled(false);
    Named("first")->Get<Wrapping>()->SetLength(900);

    EXPECT_EQ(PlaceOf("second"), second);
    EXPECT_EQ(PlaceOf("panel").height, 20);
    Named("panel")->Get<Column>()->SetEnabled(true);
    EXPECT_EQ(PlaceOf("second").y, second.y - 20);
}

} // namespace
} // namespace Engine
