#include "engine/widgets/Toggle.h"

#include "engine/testing/WidgetTest.h"
#include "engine/widgets/ToggleGroup.h"

namespace {

class ToggleTest : public WidgetTest {
protected:
    ToggleTest()
    {
        _group = Show(R"(<Node><ToggleGroup>
              <Toggle name="a" on="yes" size="100 100" pos="-200 0"/>
              <Toggle name="b" size="100 100" pos="200 0"><Node name="mark" id="onLook"/></Toggle>
            </ToggleGroup></Node>)")
                     ->Find<ToggleGroup>();
        for (const Ref<Toggle>& toggle : _group->Toggles())
            toggle->State().Subscribe(
                toggle.Get(), [this, toggle](bool isOn) { _heard += toggle->GetNode()->Name() + (isOn ? "+" : "-"); });
    }

    std::string TakeHeard() { return std::exchange(_heard, {}); }

    Ref<ToggleGroup> _group;
    std::string _heard;
};

} // namespace

TEST_F(ToggleTest, TheOldToggleTurnsOffBeforeTheNewTurnsOn)
{
    EXPECT_EQ(TakeHeard(), "a+b-");
    EXPECT_FALSE(Named("mark"));
    Tap(Named("b"));
    EXPECT_EQ(TakeHeard(), "a-b+");
    EXPECT_TRUE(Named("mark"));
}

TEST_F(ToggleTest, ATapTurnsTheActiveToggleOffOnlyIfAllowed)
{
    TakeHeard();
    Tap(Named("a"));
    EXPECT_EQ(TakeHeard(), "");
    _group->SetAllowNone(true);
    Tap(Named("a"));
    EXPECT_EQ(TakeHeard(), "a-");
}

TEST_F(ToggleTest, SetSilentlySwitchesTogglesWithoutTellingListeners)
{
    TakeHeard();
    const auto second = Named("b")->Get<Toggle>();
    second->SetSilently(true);
    EXPECT_EQ(TakeHeard(), "");
    EXPECT_EQ(_group->TogglesOn(), std::vector{second});
}
