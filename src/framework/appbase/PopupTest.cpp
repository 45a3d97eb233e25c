#include "framework/appbase/Popup.h"

#include "assets/sound/testing/HeardSounds.h"
#include "framework/appbase/OneTimePopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/popup/testing/PopupTest.h"
#include "ui/popup/BottomButtonElements.h"

using testing::ElementsAre;

namespace {

using MessageBoxTest = PopupTest;

TEST_F(MessageBoxTest, TheBoxReturnsThePressedButtonAfterClosing)
{
    HeardSounds sounds;
    const std::vector<PopupText> buttons{CommonTextType::Cancel, "左", "右"};
    for (int index = 0; const PopupText& button : buttons) {
        const Task<int> box = Popup("標題").ShowPopupAsync("往哪邊？", buttons);
        Settle();
        EXPECT_TRUE(Shows("標題") && Shows("往哪邊？"));
        EXPECT_EQ(static_cast<bool>(Labelled(button.text)->FindAbove<PrimaryButtonElement>()), index > 0);
        Press(button.text);
        EXPECT_TRUE(box.IsRunning());
        EXPECT_EQ(Await(box), index++);
        EXPECT_FALSE(Shows("標題"));
    }
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Cancel, OutgameSE::OK, OutgameSE::OK));
}

TEST_F(MessageBoxTest, TheBackKeyAnswersTheNewestBoxWithItsFirstButton)
{
    const Task<bool> lower = Popup::ConfirmRehearsalAsync();
    Settle();
    const Task<> upper = Popup("錯誤").ShowApiErrorPopupAsync(RpcStatus::Unavailable);
    PressKey(Key::Escape);
    Settle();
    EXPECT_TRUE(Shows(GetText(CommonTextType::ServerConnectionFailed)))
        << "a press while the popup is opening must be ignored";

    PressBackKey();
    Await(upper);
    EXPECT_TRUE(lower.IsRunning());
    PressBackKey();
    EXPECT_FALSE(Await(lower));
}

TEST_F(MessageBoxTest, EndsAsCancelledWhenAllPopupsAreDestroyed)
{
    const Task<bool> box = Popup::ConfirmLiveRetireAsync();
    Settle();
    PopupRoot::DestroyAllPopups();
    EXPECT_TRUE(box.IsCancelled());
}

TEST_F(MessageBoxTest, AOneTimeQuestionIsNotAskedAgainWhateverTheAnswerWas)
{
    const Task<bool> first = OneTimePopup::ShowOkCancelPopupAsync(CommonTextType::LiveRetireConfirm);
    Press("取消");
    EXPECT_FALSE(Await(first));
    EXPECT_TRUE(OneTimePopup::ShowOkCancelPopupAsync(CommonTextType::LiveRetireConfirm).Result());

    const Task<bool> other = OneTimePopup::ShowOkCancelPopupAsync(CommonTextType::RehearsalConfirm);
    Press("OK");
    EXPECT_TRUE(Await(other));
}

} // namespace
