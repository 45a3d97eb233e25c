#include "app/tutorial/TutorialNavigator.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/Shape.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "engine/widgets/Button.h"
#include "features/multi/MultiTicker.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/scene/SceneManager.h"

REGISTER_COMPONENT(TutorialNavigator);

namespace {

// While the navigator points at a button, a dark layer covers the rest of the screen. The layer is a frame around a
// hole for the button. This is the thickness of the frame, as in TutorialNavigator.xml.
constexpr float CoverThickness = 3000;
// The radius of the hole's corners. The outer corners of the frame have this radius plus the frame's thickness.
constexpr float HoleRadius = 32;
// The radius of the frame's outer corners when the hole should be a circle. This value is larger than any frame, so the
// shape reduces it to the largest possible radius.
constexpr float RoundHoleRadius = 100'000;

// Makes Enter press the button that the navigator points at. Otherwise Enter would press the main button, if there is
// one. The component stays on the button when the navigator is destroyed, but then has no effect.
class EnterPresses : public Component, public IKeyHandler {
public:
    Ref<TutorialNavigator> Navigator;

    bool OnKey(KeyStroke stroke) override
    {
        return stroke.key == Key::Enter && Navigator && Navigator->Target() == GetRect()
               && GetNode()->Get<Button>()->OnKey(stroke);
    }
};

} // namespace

Ref<TutorialNavigator> TutorialNavigator::Show(Ref<Button> button, std::string message, float margin, bool isCircle,
                                               bool showCover)
{
    const Ref<TutorialNavigator> navigator = Instantiate(Layouts::Load<TutorialNavigator>("TutorialNavigator"));
    if (button)
        navigator->SetButton(button, margin, isCircle, showCover);
    if (!message.empty())
        navigator->ShowTicker(std::move(message));
    AndroidBackKey::RegisterCallback([] { return false; }, [navigator] { return !navigator; });
    return navigator;
}

void TutorialNavigator::SetButton(Ref<Button> button, float margin, bool isCircle, bool showCover)
{
    SceneOf(button->GetNode())->Adopt(GetNode());
    SetEnabled(true);
    _target = button->GetRect();
    button->GetNode()->GetOrAdd<EnterPresses>()->Navigator = this;
    _margin = {margin, margin};
    FollowTarget();

    _click.End();
    _click = button->OnClick.Add(this, [this] { FollowPressAsync().Forget(); });
    _cover->GetNode()->SetActive(showCover);
    _cover->SetRadii(CornerRadii::All(isCircle ? RoundHoleRadius : CoverThickness + HoleRadius));
    _unmask->GetNode()->SetActive(true);
    _arrow->GetNode()->SetActive(true);
}

// Called when the player has pressed the button. If the button opens a screen, and this fails, the navigator appears
// again, because all other buttons may be disabled.
Task<> TutorialNavigator::FollowPressAsync()
{
    if (SceneManager::IsLoading()) {
        GetNode()->SetActive(false);
        const Ref<Orvel::Scene::IModule> screen = SceneManager::CurrentScene();
        co_await SceneManager::EndOfLoading(this);
        if (screen && SceneManager::CurrentScene() == screen)
            co_return GetNode()->SetActive(true);
    }
    GetNode()->Destroy();
}

void TutorialNavigator::ShowTicker(std::string message)
{
    _ticker->SetText(std::move(message));
    _ticker->ShowAsync().Forget();
}

void TutorialNavigator::UpdateLate()
{
    // If the button has been destroyed, destroys the navigator. Otherwise the player could press nothing, because the
    // dark layer covers the rest of the screen.
    if (!_target)
        return GetNode()->Destroy();
    FollowTarget();
}

void TutorialNavigator::FollowTarget()
{
    const Vector2 pivot = _target->Pivot();
    const Vector2 scale = _target->WorldScale().XY() / GetRect()->WorldScale().XY();
    _unmask->SetPivot(pivot);
    _unmask->SetSize(_target->Size() + _margin);
    _unmask->SetScale({scale.x, scale.y, 1});
    _unmask->SetWorldPosition(_target->WorldPosition());

    // The arrow is at the upper or lower edge of the hole, depending on which is nearer to the middle of the screen.
    const Vector2 size = _unmask->Size() * scale;
    const Vector2 center = _unmask->LocalPosition().XY() + size * (Vector2{0.5f, 0.5f} - pivot);
    const float side = center.y >= 0 ? 1 : -1;
    _arrow->SetLocalPosition(Vector2{center.x, center.y - side * size.y / 2});
    _arrow->SetScale({1, -side, 1});
}
