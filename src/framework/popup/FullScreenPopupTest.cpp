#include "framework/popup/FullScreenPopup.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/popup/FullScreenPopupCreator.h"
#include "framework/popup/testing/PopupTest.h"

namespace {

class SamplePage : public FullScreenPopupContentBase {};

REGISTER_COMPONENT(SamplePage, FullScreenPopupContentBase);

class FullScreenPopupTest : public PopupTest {
protected:
    static Ref<SamplePage> Open(bool withCloseButton, std::optional<float> shrink = {})
    {
        Layouts::Define("Popup/Content/SamplePage", "<SamplePage/>");
        const auto page = Await(FullScreenPopupCreator::CreateAsync<SamplePage>());
        EXPECT_TRUE(page->ShowAsync(withCloseButton, shrink).IsDone());
        return page;
    }
};

TEST_F(FullScreenPopupTest, TheTitleLineLeavesRoomForTheCloseButton)
{
    Open(false);
    const Box whole = Named("line")->GetRect()->WorldBounds();
    for (const auto& [given, shrink] : {std::pair{std::optional<float>(), 105.0f}, {300.0f, 300.0f}}) {
        Open(true, given);
        EXPECT_EQ(Named("line")->GetRect()->WorldBounds(), whole.Inset({0, 0, shrink, 0}));
    }
}

TEST_F(FullScreenPopupTest, TheBackKeyClosesOnlyPagesWithACloseButton)
{
    AndroidBackKey::RegisterCallback([]() -> bool { throw std::logic_error("reached the screen"); },
                                     [] { return false; });
    const auto locked = Open(false);
    const auto closable = Open(true);
    PressBackKey();
    PressBackKey();
    Settle();
    EXPECT_TRUE(locked && !closable);
}

TEST_F(FullScreenPopupTest, TheBackKeyPressesAButtonThatThePageHasRegistered)
{
    Layouts::Define("Popup/Content/SamplePage", "<SamplePage><with><Button/></with></SamplePage>");
    const auto page = Await(FullScreenPopupCreator::CreateAsync<SamplePage>());
    const Task<> pressed = page->GetNode()->Find<Button>()->NextClick();
    AndroidBackKey::RegisterClickCallback(page->GetNode()->Find<Button>());
    Await(page->ShowAsync(/*withCloseButton*/ false));
    PressBackKey();
    EXPECT_TRUE(pressed.IsDone());
}

TEST_F(FullScreenPopupTest, APageWithoutALayoutFailsAndIsRemoved)
{
    EXPECT_ANY_THROW(Await(FullScreenPopupCreator::CreateAsync<SamplePage>()));
    ExpectError("SamplePage");
    EXPECT_FALSE(FindFirst<FullScreenPopup>(WithInactive) || InputBlockController::IsBlocking());
}

} // namespace
