#include "framework/popup/PopupAnswer.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"

namespace {

class AskingPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    Task<int> ShowAsync(Task<> preparation) { return _answer.AfterAsync(OpenAsync(preparation)); }
    Task<> HideAndGoOnAsync() { co_await HideAsync(); }

private:
    Task<> OpenAsync(Task<> preparation)
    {
        co_await preparation;
        co_await AddCancelButtonAsync();
        co_await AddButtonAsync("七", [this] { _answer.Give(7); });
        co_await QZVPopupContentBase::ShowAsync();
    }

    PopupAnswer<int> _answer{this};
};

struct BehindPopupsPresenter : ModuleBase {};

REGISTER_COMPONENT(AskingPopup, QZVPopupContentBase);
REGISTER_COMPONENT(BehindPopupsPresenter, ModuleBase);

class PopupAnswerTest : public PopupTest {
protected:
    PopupAnswerTest() { Layouts::Define("Popup/Content/AskingPopup", "<AskingPopup/>"); }

    static Task<int> Ask(Task<> preparation = {}) { return OpenPopupAsync<AskingPopup>(preparation); }
    static Ref<AskingPopup> Build() { return Await(Orvel::Popup::PopupCreator::CreateAsync<AskingPopup>()); }
};

TEST_F(PopupAnswerTest, TheAnswerComesWhenTheWindowHasGone)
{
    for (const auto& [button, answer] : {std::pair{"七", 7}, {"取消", 0}}) {
        const Task<int> asking = Ask();
        Press(button);
        EXPECT_TRUE(asking.IsRunning());
        EXPECT_EQ(Await(asking), answer);
        EXPECT_FALSE(FindFirst<AskingPopup>());
    }
}

TEST_F(PopupAnswerTest, OneThatIsSweptAwayCancelsItsCaller)
{
    const Task<int> asking = Ask();
    Settle();
    PopupRoot::DestroyAllPopups();
    Step();
    EXPECT_TRUE(asking.IsCancelled());
}

TEST_F(PopupAnswerTest, OneThatCannotBeFilledGoesAndPassesTheErrorOn)
{
    const auto popup = Build();
    EXPECT_THROW(Await(popup->ShowAsync(FailedTask(std::make_exception_ptr(std::range_error(""))))), std::range_error);
    EXPECT_FALSE(popup);
}

TEST_F(PopupAnswerTest, WaitingForOnesOwnHidingIsReported)
{
    Ask().Forget();
    Settle();
    FindFirst<AskingPopup>()->HideAndGoOnAsync().Forget();
    Settle();
    ExpectError("its own HideAsync");
}

TEST_F(PopupAnswerTest, OneThatWasNeverShownGoesWithItsScreen)
{
    Layouts::Define("BehindPopups", "<BehindPopupsPresenter/>");
    const auto unshown = Build();
    const auto shown = Build();
    shown->ShowAsync({}).Forget();
    Settle();
    Await(SceneManager::DebugStartAsync("BehindPopups"));
    EXPECT_FALSE(unshown);
    EXPECT_TRUE(shown);
}

TEST_F(PopupAnswerTest, AVeryLongMessageScrollsAboveItsButton)
{
    std::string message;
    for (int line = 0; line < 30; ++line)
        message += "一行\n";
    Popup().ShowOkPopupAsync(message).Forget();
    Settle();
    const Ref<ScrollView> scroll = Labelled(message)->FindAbove<ScrollView>();
    ASSERT_TRUE(scroll);
    EXPECT_GT(scroll->Content()->Height(), scroll->GetRect()->Height());
    EXPECT_GT(CenterOf(scroll).y - scroll->GetRect()->Height() / 2, CenterOf(Labelled("OK")).y);
}

} // namespace
