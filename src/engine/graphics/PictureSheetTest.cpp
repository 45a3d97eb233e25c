#include "engine/graphics/PictureSheet.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/testing/LooksLike.h"

namespace Engine {
namespace {

TEST(PictureSheet, OnlyFoldersNamedSheetOrFarsheetBecomeASheet)
{
    EXPECT_EQ(SheetFolderOf("live/sheet/slot"), "live/sheet/");
    EXPECT_EQ(SheetFolderOf("sheet/slot.png"), "sheet/");
    EXPECT_EQ(SheetFolderOf("live/farsheet/tap"), "live/farsheet/");
    for (const char* other : {"sheet", "live/worksheet/slot", "sheet/parts/slot"})
        EXPECT_EQ(SheetFolderOf(other), "") << other;
}

TEST(PictureSheet, PicturesDoNotBleedIntoTheirNeighbours)
{
    const Color colors[] = {{1, 0, 0}, {0, 1, 0}};
    const std::vector<std::shared_ptr<Picture>> pictures{
        Picture::From(std::make_shared<Texture>(Bitmap(300, 8, colors[0]))),
        Picture::From(std::make_shared<Texture>(Bitmap(20, 12, colors[1])),
                      {.border = {2, 4, 2, 4}, .pivot = {0.5f, 0}, .density = 2}),
        nullptr};

    const auto parts = PutOnOneSheet(pictures);

    EXPECT_EQ(parts[0]->GetTexture(), parts[1]->GetTexture());
    EXPECT_EQ(parts[1]->Size(), Vector2(10, 6));
    EXPECT_EQ(parts[1]->Border(), pictures[1]->Border());
    EXPECT_EQ(parts[1]->Pivot(), Vector2(0.5f, 0));
    EXPECT_EQ(parts[2], nullptr);
    const Bitmap sheet = parts[0]->GetTexture()->ReadPixels();
    for (const int index : {0, 1}) {
        const Box reached = parts[index]->Region().Expanded(0.5f);
        for (const Vector2 corner : {reached.Min(), reached.Max()})
            EXPECT_TRUE(LooksLike(sheet.ColorAt(corner), colors[index])) << index;
    }
}

TEST(PictureSheet, ASheetForDistantObjectsLeavesSpaceBetweenPictures)
{
    const auto red = Picture::From(std::make_shared<Texture>(Bitmap(20, 12, Color{1, 0, 0})));
    const auto parts = PutOnOneSheet(std::vector{red, red}, "live/farsheet/");

    const Bitmap sheet = parts[0]->GetTexture()->ReadPixels();
    for (const auto& part : parts) {
        const Box inside = part->Region().Expanded(-0.5f);
        for (const Vector2 corner : {inside.Min(), inside.Max()})
            EXPECT_TRUE(LooksLike(sheet.ColorAt(corner), Color{1, 0, 0}));
    }
    EXPECT_FALSE(parts[0]->Region().Expanded(15).Overlaps(parts[1]->Region().Expanded(15)));
}

} // namespace
} // namespace Engine
