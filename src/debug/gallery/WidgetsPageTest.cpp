#include "debug/gallery/testing/GalleryTest.h"

using WidgetsPageTest = GalleryTest;

TEST_F(WidgetsPageTest, EveryKindOfWidgetRespondsToTaps)
{
    OpenPage("Widgets");
    const std::pair<const char*, const char*> taps[] = {
        {"go", "go: click"},  {"closed", "go: click"}, {"dawn", "dawn: on"},     {"boots", "boots: on"},
        {"boat", "boat: on"}, {"lamp", "lamp: on"},    {"cells", "cells: 5.00"}, {"step2", "step2: click"},
    };
    for (const auto& [widget, report] : taps) {
        Tap(Named(widget));
        EXPECT_TRUE(Labelled(report)) << widget;
    }
    Fill(Named("nickname"), "晚風");
    EXPECT_TRUE(Labelled("nickname: 晚風"));
}

TEST_F(WidgetsPageTest, AVerticalDragOnAHorizontalListScrollsTheOuterList)
{
    OpenPage("Widgets");
    const Vector2 door = CenterOf(Named("door2"));
    Drag(door, {-100, 10});
    EXPECT_NEAR(Distance(CenterOf(Named("door2")), door + Vector2{-100, 0}), 0, 12);

    const Vector2 moved = CenterOf(Named("door2"));
    Drag(moved, {10, 100});
    EXPECT_NEAR(Distance(CenterOf(Named("door2")), moved + Vector2{0, 100}), 0, 12);
}
