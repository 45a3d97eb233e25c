#include "debug/gallery/testing/GalleryTest.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Shape.h"
#include "features/music/widgets/ChartDifficultySelectButton.h"

namespace {

using ThemePageTest = GalleryTest;

// Measures whether the bright area on the screen is vertically centred. Returns how many pixels its centre is below the
// centre of the screen, or 1000 when nothing is bright.
float Sinking()
{
    const Bitmap picture = Renderer::Snapshot();
    std::vector<int> rows;
    for (int row = 0; row < picture.Height(); ++row) {
        for (int column = 0; column < picture.Width(); ++column) {
            if (picture.Pixel(column, row).r > 0.5f) {
                rows.push_back(row);
                break;
            }
        }
    }
    return rows.empty() ? 1000 : static_cast<float>(rows.front() + rows.back() + 1 - picture.Height()) / 2;
}

TEST_F(ThemePageTest, ATilesIconAndTextAreVerticallyCentred)
{
    for (const char* icon : {"news", "gift", "like", "friend", "trophy"}) {
        const Ref<Node> tile =
            Show(fmt::format(R"(<Button style="tile" icon="{}" back.active="no">公告</Button>)", icon));
        EXPECT_NEAR(Sinking(), 0, 2.5f) << icon;
        tile->Destroy();
    }
}

TEST_F(ThemePageTest, ADifficultyButtonsTextIsVerticallyCentred)
{
    const Ref<Node> button =
        Show(R"(<ChartDifficultySelectButton style="difficulty" accent="$white" title="Hard" size="200 120"/>)");
    button->Find<ChartDifficultySelectButton>()->SetData("13", false);
    button->Find<Shape>()->SetAlpha(0);
    EXPECT_NEAR(Sinking(), 0, 2);
}

} // namespace
