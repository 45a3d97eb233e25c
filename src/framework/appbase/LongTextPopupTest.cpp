#include "framework/appbase/LongTextPopup.h"

#include "assets/sound/testing/HeardSounds.h"
#include "assets/testing/LocalResources.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "framework/popup/testing/PopupTest.h"

namespace {

class LongTextPopupTest : public PopupTest {
protected:
    static Ref<LongTextPopup> Build() { return Await(Orvel::Popup::PopupCreator::CreateAsync<LongTextPopup>()); }
};

TEST_F(LongTextPopupTest, ALongTextStartsAtTheTopAndScrolls)
{
    const auto popup = Build();
    Await(popup->ShowAsync("條款", "第一條" + std::string(60, '\n') + "最後一條"));
    const auto scroll = popup->GetNode()->Find<ScrollView>();
    EXPECT_EQ(scroll->GetNode()->Find<Label>()->FontSize(), 36);
    EXPECT_FLOAT_EQ(scroll->VerticalPosition(), 1);

    PressKey(Key::PageDown);
    StepSeconds(1);
    EXPECT_LT(scroll->VerticalPosition(), 0.95f);
    PressBackKey();
    Await(popup->WaitHideAsync());
}

TEST_F(LongTextPopupTest, ADocumentOpensEachTimeItsEventIsRaised)
{
    const std::string text = "第一條";
    LocalResources resources({{"ondemand/documents/sample.txt", Bytes(text.begin(), text.end())}});
    HeardSounds sounds;
    Event<> trigger;
    LongTextPopup::SetFileTrigger(trigger, "條款", "sample");

    for (int firing = 0; firing < 2; ++firing) {
        trigger.Invoke();
        StepUntil([&] { return Shows(text); });
        Press("關閉");
        Settle();
        EXPECT_FALSE(Shows(text));
        EXPECT_THAT(sounds.Take(), testing::ElementsAre(OutgameSE::OK, OutgameSE::Cancel));
    }
}

TEST_F(LongTextPopupTest, APopupDestroyedWhileItsDocumentLoadsCausesNoError)
{
    LocalResources resources({{"ondemand/documents/sample.txt", ToBytes("第一條")}});
    const auto popup = Build();
    const Task<> showing = popup->ShowFileAsync("條款", "sample");
    Destroy(popup);
    StepSeconds(1);
    EXPECT_TRUE(showing.IsCancelled());
    EXPECT_THAT(TakeErrors(), testing::IsEmpty());
}

TEST_F(LongTextPopupTest, APopupWithAMissingDocumentCanBeClosed)
{
    LocalResources resources;
    const auto popup = Build();
    EXPECT_THROW(Await(popup->ShowFileAsync("條款", "missing")), std::runtime_error);
    TakeErrors();
    Press("關閉");
    Await(popup->WaitHideAsync());
}

} // namespace
