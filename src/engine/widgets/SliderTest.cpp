#include "engine/widgets/Slider.h"

#include "engine/canvas/Rect.h"
#include "engine/testing/WidgetTest.h"

using SliderTest = WidgetTest;

TEST_F(SliderTest, MovesInWholeStepsAndReportsOnlyChanges)
{
    const auto slider = Show(R"(<Node><Slider size="1000 80" min="10" max="20" wholeNumbers="yes">
          <Node name="fill" id="fill"/> <Node name="handle" id="handle" size="80 80"/>
        </Slider></Node>)")
                            ->Find<Slider>();
    std::vector<float> heard;
    slider->OnChanged.Add(slider.Get(), [&](float value) { heard.push_back(value); });

    TapAt(CenterOf(slider) + Vector2{-170, 0});
    EXPECT_FLOAT_EQ(Named("fill")->GetRect()->Width(), 300);
    Drag(CenterOf(Named("handle")) + Vector2{35, 0}, {130, 0});
    PressKey(Key::Tab);
    PressKey(Key::Left);
    slider->Set(99);
    slider->Set(20);
    slider->SetSilently(10);
    slider->SetRange(12, 20);
    EXPECT_EQ(heard, (std::vector<float>{13, 14, 13, 20, 12}));
}
