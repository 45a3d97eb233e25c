#include "debug/gallery/testing/GalleryTest.h"

using ListsPageTest = GalleryTest;

TEST_F(ListsPageTest, TenThousandRowsScrollByButtonAndFinger)
{
    OpenPage("Lists");
    Press("remember");
    Press("last");
    StepSeconds(0.5f);
    ASSERT_TRUE(Shows("第 10,000 階"));

    Drag(CenterOf(Labelled("第 9,996 階")), {0, -600});
    EXPECT_TRUE(Shows("第 9,990 階"));
    EXPECT_FALSE(Shows("第 10,000 階"));

    Press("recall");
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("第 1 階"));
}
