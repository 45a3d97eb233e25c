#include "engine/input/TypingTracker.h"

#include <ranges>

namespace {

// Returns the text of the next frame, with a "|" at each place where KeyDown() was called.
std::string Next(TypingTracker& tracker)
{
    auto [text, strokes] = tracker.TakeFrame();
    for (const KeyStroke stroke : std::views::reverse(strokes))
        text.insert(stroke.textBefore, "|");
    return text;
}

} // namespace

TEST(TypingTracker, TextTypedAfterATapArrivesAfterTheTap)
{
    TypingTracker tracker;
    tracker.KeyDown({Key::Enter});
    tracker.Press();
    tracker.Type("a");
    EXPECT_EQ(Next(tracker), "|");
    EXPECT_TRUE(tracker.IsPressWaiting());
    EXPECT_EQ(Next(tracker), "");
    EXPECT_FALSE(tracker.IsPressWaiting());
    EXPECT_EQ(Next(tracker), "a");
}

TEST(TypingTracker, KeysPressedWhileAWordIsComposedArriveAfterTheWord)
{
    TypingTracker tracker;
    tracker.Compose({"ㄧ"});
    tracker.KeyDown({Key::Left});
    tracker.Compose({"ㄧㄝ"});
    tracker.Type("夜");
    EXPECT_EQ(Next(tracker), "夜|");

    tracker.Compose({"里"});
    tracker.KeyDown({Key::Backspace});
    tracker.Compose({}); // the player deletes the unfinished word
    EXPECT_EQ(Next(tracker), "|");

    tracker.Compose({"里"});
    tracker.KeyDown({Key::Enter});
    EXPECT_EQ(Next(tracker), "");
    tracker.Type("里");
    EXPECT_EQ(Next(tracker), "里");
}

TEST(TypingTracker, AnUnfinishedWordIsDroppedWhenItsFieldCloses)
{
    TypingTracker tracker;
    tracker.EndFrame(/*hasInputMethod*/ true, 10);
    tracker.Compose({"夜里"});
    tracker.EndFrame(false, 10);
    EXPECT_TRUE(tracker.Composing().IsOver());
    tracker.EndFrame(true, 0.1f);
    tracker.Type("夜里");
    EXPECT_EQ(Next(tracker), "");
}
