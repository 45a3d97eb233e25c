#include "assets/testing/LocalResources.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/graphics/Image.h"
#include "master/characters/CharacterMaster.h"
#include "master/testing/FillTable.h"

namespace {

class ArtPagesTest : public GalleryTest {
protected:
    // Counts the images that show a picture of this width. In this test, each of the two pictures that are looked for
    // has a width that no other picture has.
    static int CountImages(int pictureWidth)
    {
        return std::ranges::count_if(FindFirst<Gallery>()->GetNode()->FindAll<Image>(), [=](const Ref<Image>& image) {
            return image->GetPicture() && image->PreferredWidth() == pictureWidth;
        });
    }
};

TEST_F(ArtPagesTest, PressingACharactersFaceShowsTheFullPicture)
{
    UsePackedTables();
    LocalResources::Changes pictures;
    const Bytes other = LocalResources::Png(2, 2);
    for (const CharacterMaster* character : CharacterMaster::GetList()) {
        const bool isWatched = character->Id == 12;
        pictures[character->StandUpIllustPath()] = isWatched ? LocalResources::Png(7, 2) : other;
        pictures[character->CharacterFaceIconPath()] = isWatched ? LocalResources::Png(5, 2) : other;
    }
    pictures["ondemand/sd_card_chara/sd_card_chara_000114001_01.png"] = other;
    pictures["ondemand/sd_card_chara/sd_card_chara_000122001_01.png"] = other;
    const LocalResources resources(pictures);

    OpenPage("Characters");
    StepUntilArrived([] { return CountImages(5) == 1; });
    EXPECT_EQ(CountImages(7), 0);

    Press("12 江茉");
    StepUntilArrived([] { return CountImages(7) == 1; });
}

} // namespace
