#include "framework/popup/PopupContentBase.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupAnimationBase.h"
#include "framework/popup/PopupBlur.h"
#include "framework/popup/PopupCreator.h"
#include "framework/popup/PopupRoot.h"
#include "framework/popup/elements/ButtonElement.h"
#include "framework/popup/elements/FrameElement.h"
#include "framework/popup/elements/ImageElement.h"
#include "framework/popup/elements/SmallElements.h"
#include "framework/popup/elements/TextElement.h"
#include "framework/popup/testing/PopupTest.h"

namespace Orvel::Popup {
namespace {

class SampleContent : public PopupContentBase {};
class ContentWithoutLayout : public PopupContentBase {};
class ElementWithoutLayout : public BaseElement {};

REGISTER_COMPONENT(SampleContent, PopupContentBase);
REGISTER_COMPONENT(ContentWithoutLayout, PopupContentBase);
REGISTER_COMPONENT(ElementWithoutLayout, BaseElement);

class PopupContentBaseTest : public PopupTest {
protected:
    PopupContentBaseTest()
    {
        Layouts::Define("Popup/Content/SampleContent", "<SampleContent><with><Column/></with></SampleContent>");
    }

    static Ref<SampleContent> Build() { return Await(PopupCreator::CreateAsync<SampleContent>()); }
    static Ref<SampleContent> Open()
    {
        const auto popup = Build();
        Await(popup->ShowAsync());
        return popup;
    }
    static Ref<Popup> FrameOf(Ref<SampleContent> popup) { return popup->GetNode()->FindAbove<Popup>(); }
    static Ref<Rect> WindowOf(Ref<SampleContent> popup) { return FrameOf(popup)->PopupAnimation()->GetRect(); }
    static bool IsBlurred(Ref<SampleContent> popup)
    {
        return popup->GetNode()->FindAbove<PopupBlur>()->Background()->IsEnabled();
    }
};

TEST_F(PopupContentBaseTest, ButtonsWorkWhileAnotherFingerTouchesTheBackground)
{
    const auto popup = Build();
    const auto button = Await(popup->AddBottomButtonAsync())->GetButton();
    Await(popup->ShowAsync());
    FingerDown({20, 300});
    FingerDown(CenterOf(button), 1);
    EXPECT_TRUE(button->IsPressed());
}

TEST_F(PopupContentBaseTest, TheLastOpenedPopupIsOnTop)
{
    const auto top = Build();
    const auto topButton = Await(top->AddBottomButtonAsync())->GetButton();
    const auto bottom = Open();
    const auto middle = Open();
    EXPECT_FALSE(CanReach(topButton));
    Await(top->ShowAsync());
    EXPECT_TRUE(CanReach(topButton));
    EXPECT_TRUE(IsBlurred(top) && !IsBlurred(middle) && !IsBlurred(bottom));

    Await(middle->HideAsync());
    EXPECT_TRUE(IsBlurred(top) && !IsBlurred(bottom));
    Await(top->HideAsync());
    EXPECT_TRUE(IsBlurred(bottom));
}

TEST_F(PopupContentBaseTest, APopupOpensWhileTheGameIsPaused)
{
    const auto popup = Build();
    Clock::SetScale(0);
    const Task<> showing = popup->ShowAsync();
    EXPECT_FLOAT_EQ(WindowOf(popup)->Scale().x, 0.8f);
    Step(11);
    EXPECT_TRUE(InputBlockController::IsBlocking() && FrameOf(popup)->PopupAnimation()->IsPlaying());
    Step(2);
    EXPECT_TRUE(showing.IsDone());
    EXPECT_FALSE(InputBlockController::IsBlocking());
    EXPECT_EQ(WindowOf(popup)->Scale().x, 1);
    EXPECT_EQ(CanvasGroup::AlphaOf(*popup->GetNode()), 1);
}

TEST_F(PopupContentBaseTest, OnHideRunsOnceAfterThePopupHasClosed)
{
    const auto popup = Open();
    const auto frame = FrameOf(popup);
    int calls = 0;
    popup->OnHide.Add(Owner::Program(), [&] {
        ++calls;
        EXPECT_FALSE(frame || InputBlockController::IsBlocking());
    });

    const Task<> first = popup->HideAsync();
    Step(3);
    Await(popup->HideAsync());
    EXPECT_TRUE(first.IsDone());
    EXPECT_EQ(calls, 1);
}

TEST_F(PopupContentBaseTest, PopupsCanBeDestroyedWhileTheyOpenOrClose)
{
    PopupRoot::DestroyAllPopups();
    const auto closing = Open();
    const auto opening = Build();
    const auto unshown = Build();
    closing->OnHide.Add(Owner::Program(), [] { ADD_FAILURE() << "OnHide must not run"; });
    const Task<> waits[] = {closing->HideAsync(), opening->ShowAsync(), opening->OnClickOutSideAsync()};
    Step(2);

    PopupRoot::DestroyAllPopups();
    EXPECT_FALSE(closing || opening || InputBlockController::IsBlocking());
    EXPECT_TRUE(std::ranges::all_of(waits, &Task<>::IsCancelled));
    Await(unshown->ShowAsync());
    EXPECT_TRUE(IsBlurred(unshown));
}

TEST_F(PopupContentBaseTest, APopupWithoutALayoutIsNotCreated)
{
    EXPECT_FALSE(Await(PopupCreator::CreateAsync<ContentWithoutLayout>()));
    ExpectError("ContentWithoutLayout");
    Layouts::Define("Popup/Content/ContentWithoutLayout", "<ContentWithoutLayout broken='yes'/>");
    EXPECT_ANY_THROW(Await(PopupCreator::CreateAsync<ContentWithoutLayout>()));
    EXPECT_FALSE(FindFirst<Popup>(WithInactive));

    const auto popup = Build();
    EXPECT_ANY_THROW(Await(popup->CreateComponentAsync<ElementWithoutLayout>()));
    ExpectError("ElementWithoutLayout");
    Destroy(FrameOf(popup));
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

TEST_F(PopupContentBaseTest, TapsOutsideTheWindowDoNotReachTheScreen)
{
    const auto below = Show("<Button/>")->Find<Button>()->NextClick();
    const auto popup = Open();
    const Task<> outside = popup->OnClickOutSideAsync();
    Tap(WindowOf(popup));
    popup->SetOutSideInteractable(false);
    TapAt({20, 20});
    EXPECT_TRUE(outside.IsRunning());

    popup->SetOutSideInteractable(true);
    TapAt({20, 20});
    EXPECT_TRUE(outside.IsDone() && popup && below.IsRunning());
}

TEST_F(PopupContentBaseTest, ATooHighWindowKeepsItsButtonsOnScreen)
{
    const auto popup = Open();
    const auto button = Await(popup->AddBottomButtonAsync())->GetButton();
    const auto space = Await(popup->CreateComponentAsync<SpaceElement>())->RectTransform();
    space->SetSize({1200, 3000});
    Step();
    EXPECT_EQ(WindowOf(popup)->Size(), (Vector2{1296, 1016}));
    EXPECT_TRUE(CanReach(button));

    space->SetHeight(10);
    Step();
    EXPECT_EQ(WindowOf(popup)->Height(), 1016);
}

TEST_F(PopupContentBaseTest, AFrameElementIsLimitedToItsMaximumHeight)
{
    const auto popup = Build();
    const auto frame = Await(popup->CreateComponentAsync<FrameElement>());
    Await(popup->CreateComponentAsync<SpaceElement>(frame->GetNode()))->RectTransform()->SetHeight(500);
    frame->MaxHeight = 300;
    Step();
    EXPECT_GT(frame->GetRect()->Height(), 500);
    frame->SetPopupSize();
    Step();
    EXPECT_EQ(frame->GetRect()->Height(), 300);
}

TEST_F(PopupContentBaseTest, APopupShowsItsElementsInTheOrderInWhichTheyWereBuilt)
{
    const auto popup = Build();
    int clicks = 0;
    const auto count = [&](Ref<PopupContentBase> given) { clicks += given.Get() == popup.Get(); };
    const auto text = std::make_shared<TextElement::Builder>("內文");
    const auto image = std::make_shared<ImageElement::Builder>(Picture::Load("ui/coin"));
    for (const auto& builder : std::vector<std::shared_ptr<IElementBuilder>>{
             text, std::make_shared<ButtonElement::Builder>("留下", count, false), image,
             std::make_shared<ButtonElement::Builder>(std::nullopt, count, true)})
        Await(builder->BuildAsync(popup));
    Await(popup->ShowAsync());

    EXPECT_THAT(popup->GetNode()->Children(),
                testing::ElementsAre(text->Element->GetNode(), image->Element->GetNode()));
    EXPECT_TRUE(Shows("內文"));
    EXPECT_EQ(image->Element->GetImage()->GetPicture(), Picture::Load("ui/coin"));
    Press("留下");
    Press("OK");
    Settle();
    EXPECT_EQ(clicks, 2);
    EXPECT_FALSE(popup);
}

} // namespace
} // namespace Orvel::Popup
