#include "assets/testing/LocalResources.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/graphics/Image.h"
#include "master/testing/FillTable.h"

namespace {

class ArtPagesTest : public GalleryTest {
protected:
    // The test's pictures are told apart by their width.
    static int CountImages(int pictureWidth)
    {
        return std::ranges::count_if(FindFirst<Gallery>()->GetNode()->FindAll<Image>(), [=](const Ref<Image>& image) {
            return image->GetPicture() && image->PreferredWidth() == pictureWidth;
        });
    }
};

TEST_F(ArtPagesTest, ACharacterIsListedInThreeMoodsAndShownWholeWhenPressed)
{
    UsePackedTables();
    const LocalResources resources({
        {"ondemand/character/character_half_012_normal.png", LocalResources::Png(5, 2)},
        {"ondemand/character/character_half_012_joy.png", LocalResources::Png(5, 2)},
        {"ondemand/character/character_half_012_sad.png", LocalResources::Png(5, 2)},
        {"ondemand/character/character_stand_up_012.png", LocalResources::Png(7, 2)},
    });
    OpenPage("Characters");
    StepUntilArrived([] { return CountImages(5) == 3; });
    EXPECT_EQ(CountImages(7), 0);

    Press("12 江茉");
    StepUntilArrived([] { return CountImages(7) == 1; });
}

} // namespace
