#include "engine/testing/WidgetTest.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Picking.h"
#include "engine/input/RawInput.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/Label.h"
#include "engine/widgets/FindWidget.h"

namespace Engine {
namespace {

bool IsLabelled(const Node& node, std::string_view text)
{
    const auto label = node.Get<Label>();
    return label && label->Text() == text;
}

Ref<Node> LastActiveNode(const std::function<bool(const Node&)>& matches)
{
    Ref<Node> last;
    for (const Ref<Node>& root : AllRoots())
        for (const Ref<Node>& node : root->Branch(ActiveOnly))
            if (matches(*node))
                last = node;
    return last;
}

} // namespace

Ref<Node> WidgetTest::Show(std::string_view xml)
{
    const Ref<Node> screen = Node::New("Screen");
    screen->Add<Canvas>();
    const Ref<Node> root = Instantiate(Layouts::Parse(xml), screen);
    Step();
    return root;
}

Vector2 WidgetTest::CenterOf(Target target)
{
    return target.node->GetRect()->WorldBounds().Center();
}

bool WidgetTest::CanReach(Target target)
{
    return target.node && ReachablePoint(*target.node);
}

Ref<Node> WidgetTest::Named(std::string_view name)
{
    return LastActiveNode([&](const Node& node) { return node.Name() == name; });
}

Ref<Node> WidgetTest::Labelled(std::string_view text)
{
    return LastActiveNode([&](const Node& node) { return IsLabelled(node, text); });
}

bool WidgetTest::Shows(std::string_view text)
{
    return std::ranges::any_of(FindEverywhere<Label>(),
                               [&](const Ref<Label>& label) { return label->Text().contains(text); });
}

Box WidgetTest::InkOf(std::string_view text)
{
    const Ref<Label> label = Labelled(text)->Get<Label>();
    std::optional<Box> ink;
    for (const TextCharacter& character : label->Characters()) {
        const float margin = GlyphAtlas::Reach * label->Lines()[character.line].size;
        const Box sign = Box::FromCorners(character.vertices[0].XY(), character.vertices[2].XY()).Expanded(-margin);
        if (character.isVisible)
            ink = ink ? ink->Including(sign) : sign;
    }
    return label->GetRect()->LocalToWorld().TransformBox(ink.value_or(Box()));
}

void WidgetTest::TapAt(Vector2 screenPoint)
{
    FingerDown(screenPoint);
    FingerUp(screenPoint);
}

void WidgetTest::Press(std::string_view nameOrText, float timeLimit)
{
    try {
        StepUntil([&] { return FindWidget(nameOrText) != nullptr; }, timeLimit);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("Nothing to press for \"{}\". {}", nameOrText, error.what()));
    }
    TapAt(*ReachablePoint(*FindWidget(nameOrText)->GetNode()));
}

void WidgetTest::FingerDown(Vector2 screenPoint, int finger)
{
    RawInput::FingerDown(finger, screenPoint);
    Step();
}

void WidgetTest::FingerMove(Vector2 screenPoint, int finger)
{
    RawInput::FingerMove(finger, screenPoint);
    Step();
}

void WidgetTest::FingerUp(Vector2 screenPoint, int finger)
{
    RawInput::FingerUp(finger, screenPoint);
    Step();
}

void WidgetTest::Drag(Vector2 from, Vector2 by, Lift lift)
{
    constexpr int Moves = 10;
    FingerDown(from);
    for (int move = 1; move <= Moves; ++move)
        FingerMove(from + by * (static_cast<float>(move) / Moves));
    if (lift == Lift::Resting)
        StepSeconds(0.5f);
    FingerUp(from + by);
}

void WidgetTest::TurnWheel(Target target, int notches)
{
    RawInput::MouseMove(CenterOf(target));
    for (int turned = 0; turned < std::abs(notches); ++turned) {
        if (turned > 0)
            StepSeconds(0.05f);
        RawInput::Wheel({0, notches > 0 ? 1.0f : -1.0f});
        Step();
    }
}

void WidgetTest::Swipe(Target target, Vector2 pixels)
{
    constexpr int FramesOnThePad = 15;
    constexpr float NotchesPerPixel = 0.1f;
    RawInput::MouseMove(CenterOf(target));
    for (int frame = 0; frame < 75; ++frame) {
        const float slowing = std::exp(static_cast<float>(std::min(0, FramesOnThePad - frame)) / 20);
        RawInput::Wheel(pixels * (NotchesPerPixel / FramesOnThePad * slowing));
        Step();
    }
}

void WidgetTest::PressKey(KeyStroke stroke)
{
    RawInput::KeyDown(stroke);
    Step();
    RawInput::KeyUp(stroke.key);
    Step();
}

void WidgetTest::TypeText(std::string text)
{
    RawInput::TextTyped(std::move(text));
    Step();
}

void WidgetTest::Fill(Target field, std::string text)
{
    Tap(field);
    PressKey({.key = Key{'a'}, .control = true});
    PressKey(Key::Backspace);
    TypeText(std::move(text));
    PressKey(Key::Enter);
}

} // namespace Engine
