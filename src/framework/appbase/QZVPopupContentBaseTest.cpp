#include "framework/appbase/QZVPopupContentBase.h"

#include "assets/sound/testing/HeardSounds.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/services/standins/ToastStandIn.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/testing/PopupTest.h"

using testing::ElementsAre;

namespace {

struct PreparedPopup : QZVPopupContentBase {
    using QZVPopupContentBase::ShowAsync;
    Task<> ShowAsync(Task<> preparation)
    {
        co_await PrepareAsync(preparation);
        co_await QZVPopupContentBase::ShowAsync();
    }
};

REGISTER_COMPONENT(PreparedPopup, QZVPopupContentBase);

class QZVPopupContentBaseTest : public PopupTest {
protected:
    static Ref<SimplePopup> Build() { return Await(Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>()); }

    Ref<SimplePopup> popup = Build();
};

TEST_F(QZVPopupContentBaseTest, AButtonClosesThePopupBeforeOtherListenersRun)
{
    HeardSounds sounds;
    popup->SetTitle(CommonTextType::ClubOf, "江茉");
    Await(popup->AddCancelButtonAsync());
    bool wasHiding = false;
    Await(popup->AddOKButtonAsync())->GetButton()->OnClick.Add(popup.Get(), [&] {
        EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK));
        wasHiding = InputBlockController::IsBlocking();
    });
    Await(popup->ShowAsync());
    EXPECT_TRUE(Shows(Format(CommonTextType::ClubOf, "江茉")));

    const Task<> hidden = popup->WaitHideAsync();
    Press("OK");
    Await(hidden);
    EXPECT_TRUE(wasHiding);
}

TEST_F(QZVPopupContentBaseTest, TheBackKeyNeverReachesTheScreenBelow)
{
    int pressesBelow = 0;
    AndroidBackKey::RegisterCallback([&] { return ++pressesBelow > 0; }, [] { return false; });
    Await(popup->ShowAsync());
    PressBackKey();
    EXPECT_EQ(pressesBelow, 0);
    EXPECT_EQ(ToastStandIn::Instance().Requests().size(), 1u);

    Await(popup->HideAsync());
    PressBackKey();
    EXPECT_EQ(pressesBelow, 1);
}

TEST_F(QZVPopupContentBaseTest, OnAnUprightScreenTheWindowIsScaledToFit)
{
    Await(popup->ShowAsync());
    EXPECT_EQ(Canvas::Of(*popup->GetNode())->ScaleFactor(), 1);

    Screen::SetSize(1080, 1920);
    const auto wide = Build();
    Await(wide->AddTextAsync("一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十"));
    Await(wide->ShowAsync());
    const Ref<Rect> window = Named("window")->GetRect();
    EXPECT_GT(window->Width(), 1080);
    EXPECT_NEAR(Canvas::Of(*wide->GetNode())->ScaleFactor(), 1080 / (window->Width() + 200), 0.001f);
}

TEST_F(QZVPopupContentBaseTest, APopupThatFailsToPrepareIsRemoved)
{
    Layouts::Define("Popup/Content/PreparedPopup", "<PreparedPopup/>");
    const auto unprepared = Await(Orvel::Popup::PopupCreator::CreateAsync<PreparedPopup>());
    const Task<> preparation = FailedTask(std::make_exception_ptr(std::range_error("")));
    EXPECT_THROW(Await(unprepared->ShowAsync(preparation)), std::range_error);
    Step(2);
    EXPECT_FALSE(unprepared);
}

} // namespace
