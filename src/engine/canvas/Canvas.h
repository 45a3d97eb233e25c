#pragma once

#include "core/Hook.h"
#include "engine/canvas/Fitter.h"
#include "engine/canvas/SizingComponent.h"

#include <optional>
#include <vector>

namespace Engine {

class Camera;

// A layer of the user interface. A canvas that is not inside another canvas covers the screen, and everything on it is
// measured in units of its reference resolution. This does not apply to a canvas in the world, see IsInWorld(). A
// canvas inside another one has its own sorting order, and can have its own camera. A disabled canvas is not drawn and
// catches no touches.
class Canvas : public SizingComponent, public IFitter {
public:
    // The fraction of the screen's width that the interface may take up, in the middle of the screen. While this hook
    // is not supplied, the interface takes up the whole width.
    static inline Hook<std::optional<float>()> WidthShare;

    // The sorting order of an ordinary screen, above backgrounds and below headers. If the root of a layout has no
    // canvas, LoadScene() adds one with this order.
    static constexpr int ScreenOrder = 10;

    Canvas();

    // All canvases that are active and enabled, from the lowest to the topmost. When two have the same sorting order,
    // the one that was created or moved to the front later is on top.
    static std::vector<Ref<Canvas>> All();
    // The canvas on which the node is drawn, whether that canvas is enabled or not. Null for a node in the world, which
    // is on no canvas.
    static Ref<Canvas> Of(const Node& node);
    // Finds a canvas by the name of its node, among the active nodes of all scenes. Null when there is none.
    static Ref<Canvas> Named(std::string_view name);

    int SortingOrder() const { return _order; }
    void SetSortingOrder(int order) { _order = order; }
    // Puts this canvas above all others that have the same sorting order.
    void MoveToFront() { _sequenceNumber = ++_lastSequenceNumber; }

    // The size for which the layout is designed, in units. The canvas is scaled so that this size fits the screen, see
    // Match(). Width and height are swapped when the size is landscape and the screen is portrait, or the other way
    // round.
    Vector2 ReferenceResolution() const { return _reference; }
    void SetReferenceResolution(Vector2 resolution);
    // Sets a reference resolution whose width and height are never swapped.
    void FitArea(Vector2 area);
    // Whether the width or the height of the screen decides the scale: 0 stands for the width, 1 for the height, and
    // values between them for a mixture. When this is empty, the whole reference resolution fits on the screen.
    std::optional<float> Match() const { return _match; }
    void SetMatch(std::optional<float> match);

    // A canvas with a camera is drawn together with the sprites that this camera shows. The sorting orders of the
    // canvas and the sprites decide which of them is in front. An inner canvas without a camera uses the camera of the
    // outer canvas.
    Ref<Camera> GetCamera() const;
    void SetCamera(Ref<Camera> camera) { _camera = camera; }

    // A canvas in the world does not cover the screen, but has a place in the world. An example is the name above a
    // character. The canvases inside it are in the world too.
    bool IsInWorld() const;
    bool IsOutermost() const;
    // Screen pixels per unit.
    float ScaleFactor() const;

    Vector2 Fit(Vector2 size, Vector2 parentSize) override;

protected:
    void OnActive() override;
    void OnInactive() override;

private:
    Setting<int> _order{this, "order", 0};
    Setting<Vector2> _reference{this, "reference", {1920, 1080}};
    Setting<std::optional<float>> _match{this, "match"};
    Setting<bool> _isInWorld{this, "inWorld", false};
    bool _swapsSides = true;
    static inline std::uint64_t _lastSequenceNumber = 0;
    std::uint64_t _sequenceNumber = ++_lastSequenceNumber;
    Wired<Camera> _camera{this, "camera", Optional};
};

} // namespace Engine
