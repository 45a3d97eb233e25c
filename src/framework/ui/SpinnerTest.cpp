#include "framework/ui/Spinner.h"

#include "engine/testing/WidgetTest.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

using Orvel::UI::Spinner;
using testing::ElementsAre;

namespace {

class SpinnerTest : public WidgetTest {
protected:
    void ShowSpinner(const std::string& attributes)
    {
        spinner = Show("<Node><Spinner bounds='yes' " + attributes + "/></Node>")->Find<Spinner>();
        spinner->OnValueChanged().Subscribe(spinner.Get(), [this](float value) { told.push_back(value); });
    }

    static bool IsOn(const char* button) { return Named(button)->Get<Button>()->Interactable(); }
    static std::string Shown() { return Named("value")->Get<Label>()->Text(); }

    Ref<Spinner> spinner;
    std::vector<float> told;
};

TEST_F(SpinnerTest, ButtonsChangeTheValueOnlyWithinItsBounds)
{
    ShowSpinner("_min='1' _max='10' _value='5' _steps='4'");
    Press("add");
    Press("add");
    EXPECT_FALSE(IsOn("add") || IsOn("max"));
    spinner->SetSteps({2});
    Press("subtract");
    Press("min");
    EXPECT_FALSE(IsOn("subtract") || IsOn("min"));
    Press("max");
    spinner->SetValue(12);

    EXPECT_THAT(told, ElementsAre(5, 9, 10, 8, 1, 10));
    EXPECT_EQ(Shown(), "10");
}

TEST_F(SpinnerTest, ChangingTheBoundsAdjustsTheValue)
{
    ShowSpinner("_max='10' _value='5'");
    spinner->SetMin(5);
    EXPECT_FALSE(IsOn("subtract"));
    spinner->SetMin(7);
    spinner->SetIntValue(12);
    EXPECT_FALSE(IsOn("add"));
    spinner->SetMax(3);
    spinner->SetValue(1);

    EXPECT_THAT(told, ElementsAre(5, 7, 12, 3, 7));
}

TEST_F(SpinnerTest, RoundsHalvesToEvenAndShowsASign)
{
    ShowSpinner("_min='-5' _max='5' _isRoundedValue='yes' _roundDigits='1' _addSign='yes'");
    for (const auto& [value, shown] :
         {std::pair{0.25f, "+0.2"}, {0.35f, "+0.3"}, {0.04f, "0"}, {-2.0f, "-2"}, {2.5f, "+2.5"}}) {
        spinner->SetValue(value);
        EXPECT_EQ(Shown(), shown);
    }
    EXPECT_EQ(spinner->IntValue(), 2);
    spinner->SetFormat("{0:2}秒");
    EXPECT_EQ(Shown(), "+2.50秒");
}

TEST_F(SpinnerTest, AButtonWithoutAStepLeavesTheValueUnchanged)
{
    spinner =
        Show(R"(<Row><Spinner _max="9" _value="5"><Button id="_addButtons" name="ten" size="88"/></Spinner></Row>)")
            ->Find<Spinner>();
    Press("ten");
    Press("subtract");
    EXPECT_EQ(spinner->Value(), 4);
}

} // namespace
