#pragma once

#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Shape.h"
#include "engine/graphics/testing/LooksLike.h"
#include "engine/testing/EngineTest.h"

namespace Engine {

// The fixture for tests that check pixels. The screen has 100 × 100 pixels and is black at first. One unit of the
// canvas is one pixel.
class DrawingTest : public EngineTest {
protected:
    static constexpr Box WholeScreen{0, 0, 100, 100};
    static constexpr Color Red{1, 0, 0};
    static constexpr Color Green{0, 1, 0};
    static constexpr Color Blue{0, 0, 1};

    struct Sample {
        Vector2 point;
        Color color;
    };

    DrawingTest();

    static Ref<Node> NewCanvas(int order = 0);

    // Adds a component on a new node. `place` counts from the bottom left corner of the parent. Without a parent, the
    // node is put on the canvas.
    template <class T> Ref<T> Put(Box place, Ref<Node> parent = {}) { return NewNode(place, parent)->Add<T>(); }
    Ref<Shape> PutBox(Box place, Color color, Ref<Node> parent = {});

    // Sets fields as the attributes of a layout would.
    static void Set(Ref<Component> component, std::initializer_list<std::pair<const char*, const char*>> settings);

    // Draws the screen, and compares its colour at each of the points.
    static testing::AssertionResult ScreenShows(std::initializer_list<Sample> samples, float tolerance = 0.02f);

    Ref<Node> canvas;

private:
    Ref<Node> NewNode(Box place, Ref<Node> parent);
};

} // namespace Engine
