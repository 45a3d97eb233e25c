#include "engine/canvas/Rect.h"
#include "ui/items/testing/ItemsTest.h"
#include "ui/numbers/NumberTextureView.h"

namespace {

class SmallWidgetsPageTest : public ItemsTest {
protected:
    SmallWidgetsPageTest()
    {
        Show(R"(<SmallWidgetsPage layout="Gallery/SmallWidgets"/>)");
        Step(2);
    }
};

TEST_F(SmallWidgetsPageTest, AnOverlongNumberShowsOnlyItsLastDigits)
{
    const auto score = Named("score")->Get<NumberTextureView>();
    const std::pair<int, std::string> cases[] = {{0, "0"}, {507, "507"}, {120'034, "0034"}, {9, "9"}};
    for (const auto& [number, digits] : cases) {
        score->SetValue(number);
        const auto slots = score->GetNode()->FindAll<Image>();
        for (std::size_t slot = 0; slot < slots.size(); ++slot) {
            ASSERT_EQ(slots[slot]->IsEnabled(), slot < digits.size()) << number;
            if (slot < digits.size())
                EXPECT_EQ(slots[slot]->GetPicture(),
                          Picture::Load(fmt::format("gallery/digits/{}", digits.rbegin()[slot])));
        }
        EXPECT_EQ(Named("digits")->GetRect()->Position().x, 24.f * (digits.size() - 1));
    }
}

TEST_F(SmallWidgetsPageTest, ADraggedItemDropsOntoTheNearestItem)
{
    const Vector2 sun = CenterOf(Named("sun"));
    const Vector2 toMoon = CenterOf(Named("moon")) - sun;
    Drag(sun, toMoon + Vector2{0, 99});
    EXPECT_TRUE(Shows("sun onto moon"));
    Drag(sun, toMoon + Vector2{0, 101});
    EXPECT_TRUE(Shows("sun onto sun"));
    Drag(CenterOf(Named("lock")), -toMoon);
    EXPECT_FALSE(Shows("lock onto"));
    EXPECT_FALSE(Named("carried"));
}

} // namespace
