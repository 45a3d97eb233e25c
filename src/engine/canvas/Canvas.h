#pragma once

#include "core/Hook.h"
#include "engine/canvas/Fitter.h"
#include "engine/canvas/SizingComponent.h"

#include <optional>
#include <vector>

namespace Engine {

class Camera;

// A layer of the interface. The outermost canvas of a branch covers the screen, in units of its reference resolution;
// one inside it only has a sorting order of its own. Disabled, it is neither drawn nor touched.
class Canvas : public SizingComponent, public IFitter {
public:
    // How much of the screen's width the interface may take, in its middle. Not supplied, that is all of it.
    static inline Hook<std::optional<float>()> WidthShare;

    // What a scene's root gets when its layout names no canvas: above backgrounds, below headers.
    static constexpr int ScreenOrder = 10;

    Canvas();

    // Those that are active and enabled, from the lowest to the topmost. Of equal orders the younger is on top.
    static std::vector<Ref<Canvas>> All();
    // The one that the node is drawn on, enabled or not; null in the world.
    static Ref<Canvas> Of(const Node& node);
    // The first whose node is active and has that name, over all scenes.
    static Ref<Canvas> Named(std::string_view name);

    int SortingOrder() const { return _order; }
    void SetSortingOrder(int order) { _order = order; }
    // Counts as the youngest from now on.
    void MoveToFront() { _birth = ++_births; }

    // Its sides are swapped when they lie the other way than the screen's.
    Vector2 ReferenceResolution() const { return _reference; }
    void SetReferenceResolution(Vector2 resolution);
    // A reference resolution whose sides stay as they are given.
    void FitArea(Vector2 area);
    // 0 scales with the screen's width, 1 with its height. Without a match the whole reference area fits.
    std::optional<float> Match() const { return _match; }
    void SetMatch(std::optional<float> match);

    // With a camera it is drawn among its sprites, by its order. An inner canvas without one has the outer one's.
    Ref<Camera> GetCamera() const;
    void SetCamera(Ref<Camera> camera) { _camera = camera; }

    // One in the world stays where its rectangle is, such as a name above a figure, and so do those inside it.
    bool IsInWorld() const;
    bool IsOutermost() const;
    // Pixels per unit.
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
    static inline std::uint64_t _births = 0;
    std::uint64_t _birth = ++_births;
    Wired<Camera> _camera{this, "camera", Optional};
};

} // namespace Engine
