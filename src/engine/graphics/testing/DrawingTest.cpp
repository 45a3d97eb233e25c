#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {

DrawingTest::DrawingTest()
{
    Screen::SetSize(int(WholeScreen.width), int(WholeScreen.height));
    canvas = NewCanvas();
}

Ref<Node> DrawingTest::NewCanvas(int order)
{
    const Ref<Canvas> added = Make<Canvas>();
    added->SetReferenceResolution(WholeScreen.Size());
    added->SetSortingOrder(order);
    return added->GetNode();
}

Ref<Shape> DrawingTest::PutBox(Box place, Color color, Ref<Node> parent)
{
    const Ref<Shape> shape = Put<Shape>(place, parent);
    shape->SetColor(color);
    return shape;
}

void DrawingTest::Set(Ref<Component> component, std::initializer_list<std::pair<const char*, const char*>> settings)
{
    for (const auto& [name, text] : settings) {
        Field* field = component->FindField(name);
        if (!field)
            throw std::invalid_argument(fmt::format("There is no setting {}", name));
        field->SetFromText(text);
    }
}

testing::AssertionResult DrawingTest::ScreenShows(std::initializer_list<Sample> samples, float tolerance)
{
    const Bitmap picture = Renderer::Snapshot();
    for (const auto& [point, color] : samples) {
        if (auto result = LooksLike(picture.ColorAt(point), color, tolerance); !result)
            return result << " at " << point;
    }
    return testing::AssertionSuccess();
}

Ref<Node> DrawingTest::NewNode(Box place, Ref<Node> parent)
{
    const Ref<Node> node = Node::New("", parent ? parent : canvas);
    node->GetRect()->SetAnchors({}, {});
    node->GetRect()->SetSize(place.Size());
    node->GetRect()->SetPosition(place.Center());
    return node;
}

} // namespace Engine
