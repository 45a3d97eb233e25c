#include "framework/popup/PopupAnswer.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"

namespace {

class AskingPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    Task<int> ShowAsync(Task<> preparation) { return _answer.WhenClosedAsync(OpenAsync(preparation)); }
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

// A popup without a PopupAnswer. When its ShowAsync fails, only OpenPopupAsync can clean it up.
struct TellingPopup : QZVPopupContentBase {
    using QZVPopupContentBase::ShowAsync;
    Task<> ShowAsync(Task<> preparation)
    {
        co_await preparation;
        co_await QZVPopupContentBase::ShowAsync();
    }
};

struct BehindPopupsPresenter : ModuleBase {
    Task<> CloseAsync() override { return Delay(0.5f); }
};

REGISTER_COMPONENT(AskingPopup, QZVPopupContentBase);
REGISTER_COMPONENT(TellingPopup, QZVPopupContentBase);
REGISTER_COMPONENT(BehindPopupsPresenter, ModuleBase);

class PopupAnswerTest : public PopupTest {
protected:
    PopupAnswerTest() { Layouts::Define("Popup/Content/AskingPopup", "<AskingPopup/>"); }

    static Task<int> Ask(Task<> preparation = {}) { return OpenPopupAsync<AskingPopup>(preparation); }
    static Ref<AskingPopup> Build() { return Await(Orvel::Popup::PopupCreator::CreateAsync<AskingPopup>()); }
};

TEST_F(PopupAnswerTest, TheAnswerArrivesAfterThePopupHasClosed)
{
    for (const auto& [button, answer] : {std::pair{"七", 7}, {"取消", 0}}) {
        const Task<int> asking = Ask();
        Press(button);
        EXPECT_TRUE(asking.IsRunning());
        EXPECT_EQ(Await(asking), answer);
        EXPECT_FALSE(FindFirst<AskingPopup>());
    }
}

TEST_F(PopupAnswerTest, DestroyingAPopupCancelsTheTaskThatWaitsForItsAnswer)
{
    const Task<int> asking = Ask();
    Settle();
    PopupRoot::DestroyAllPopups();
    Step();
    EXPECT_TRUE(asking.IsCancelled());
}

TEST_F(PopupAnswerTest, APopupThatFailsToOpenIsDestroyed)
{
    const auto popup = Build();
    EXPECT_THROW(Await(popup->ShowAsync(FailedTask(std::make_exception_ptr(std::range_error(""))))), std::range_error);
    EXPECT_FALSE(popup);
}

TEST_F(PopupAnswerTest, AFailedOpeningLeavesNoInputBlock)
{
    Layouts::Define("Popup/Content/TellingPopup", "<TellingPopup/>");
    const Task<> preparation = FailedTask(std::make_exception_ptr(std::range_error("")));
    EXPECT_THROW(Await(OpenPopupAsync<TellingPopup>(preparation)), std::range_error);
    Step();
    EXPECT_FALSE(FindFirst<TellingPopup>(WithInactive) || InputBlockController::IsBlocking());
}

TEST_F(PopupAnswerTest, APopupThatWaitsForItselfToCloseLogsAnError)
{
    Ask().Forget();
    Settle();
    FindFirst<AskingPopup>()->HideAndGoOnAsync().Forget();
    Settle();
    ExpectError("its own HideAsync");
}

TEST_F(PopupAnswerTest, AScreenChangeClosesAllPopupsExceptQuestionsToRetry)
{
    Layouts::Define("BehindPopups", "<BehindPopupsPresenter/>");
    Await(SceneManager::DebugStartAsync("BehindPopups"));
    const auto unshown = Build();
    const Task<int> asking = Ask();
    Settle();
    auto unblocker = std::make_unique<PopupUnblocker>();
    const Task<int> retrying = Ask();
    Settle();
    unblocker.reset();

    // In the first round the popup appears before the next screen is ready, in the second while the old screen closes.
    // Both times it is destroyed with the old screen.
    for (const float seconds : {0.0f, 0.25f}) {
        const Task<> change = SceneManager::LoadSceneAsync<BehindPopupsPresenter>();
        StepSeconds(seconds);
        ASSERT_TRUE(change.IsRunning());
        const Task<int> late = Ask();
        Await(change);
        EXPECT_TRUE(late.IsCancelled()) << seconds;
    }
    EXPECT_FALSE(unshown);
    EXPECT_TRUE(asking.IsCancelled());
    EXPECT_TRUE(retrying.IsRunning());
}

TEST_F(PopupAnswerTest, AFailedScreenChangeKeepsThePopupOpen)
{
    Layouts::Define("BehindPopups", "<BehindPopupsPresenter/>");
    Await(SceneManager::DebugStartAsync("BehindPopups"));
    const Task<int> asking = Ask();
    Settle();
    EXPECT_THROW(Await(SceneManager::LoadSceneAsync<BehindPopupsPresenter>(
                     [](auto) -> Task<> { return FailedTask(std::make_exception_ptr(std::range_error(""))); })),
                 std::range_error);
    Press("七");
    EXPECT_EQ(Await(asking), 7);
}

TEST_F(PopupAnswerTest, PressesAreIgnoredUntilThePopupAppears)
{
    const Task<int> asking = Ask(Delay(2));
    StepSeconds(1);
    EXPECT_TRUE(InputBlockController::IsBlocking());
    Press("七");
    EXPECT_EQ(Await(asking), 7);

    // A popup that still waits for its preparation must not keep the player from answering another popup.
    const Completion<> agreed(Owner::Program());
    const Task<int> second = Ask(agreed.Get());
    const Task<int> first = Ask();
    Press("七");
    EXPECT_EQ(Await(first), 7);
    // `second` waits for `agreed` before it opens its popup. If `agreed` fails, `second` fails with the same error.
    agreed.Fail(std::make_exception_ptr(std::range_error("")));
    EXPECT_THROW(Await(second), std::range_error);
    // A popup that is built but never shown blocks the input only for some seconds.
    const auto givenUp = Build();
    EXPECT_TRUE(InputBlockController::IsBlocking());
    Settle();
    EXPECT_TRUE(givenUp);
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
