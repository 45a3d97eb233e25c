#pragma once

#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/ScrollView.h"

// Lets the player zoom a large content by a pinch, the wheel, or the keys + and -. The point under the fingers or the
// mouse does not move, and the content always covers the whole `_rootRect`. Put this component on the viewport of the
// content's scroll view. It then gets the events of the wheel before the scroll view does.
class ZoomDetector : public TouchArea, public IScrollHandler, public IKeyHandler {
public:
    const Stream<>& OnStartZoom() const { return _onStartZoom; }
    // The zoom that the content will reach. The scale of the content follows this value smoothly.
    float CurrentZoom() const { return _currentZoom; }

    // Sets whether the player may zoom. Use this instead of disabling the component, which would also stop a zoom that
    // is still running.
    void SetGesturesEnabled(bool isEnabled) { _acceptsGestures = isEnabled; }

    // Zooms out at once, as far as the content still covers `_rootRect`.
    void ResetZoom();
    // Zooms within the given time. The zoom stops when the player zooms or drags. With a negative duration,
    // `delaySeconds` is ignored, and the content moves to the new zoom as quickly as after a turn of the mouse wheel.
    void ZoomTo(float zoomRate, float durationSeconds, float delaySeconds = 0);
    void CancelZoomTo() { _scriptedZoom.Stop(); }

    void OnScroll(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnStart() override;
    void Update() override;

private:
    const Rect& RootRect() const;
    float CoveringZoom() const;
    void CoverAgain();
    float Limited(float zoom) const;
    void StartZoomAt(Vector2 screenPoint);
    void ZoomBy(float steps);
    void FollowPinch();
    bool IsOnContent(Vector2 screenPoint) const;
    void SetPinching(bool isPinching);
    void CloseGaps();

    Wired<Rect> _zoomContent{this, "_zoomContent"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect", Optional};
    // The rectangle that the content must always cover. When the layout does not set it, this is the whole screen.
    Wired<Rect> _rootRect{this, "_rootRect", Optional};
    Setting<float> _maxZoom{this, "_maxZoom", 1.5f};
    Setting<float> _zoomLerpSpeed{this, "_zoomLerpSpeed", 2};

    float _minZoom = 0.5f;
    float _currentZoom = 1;
    bool _isPinching = false;
    float _pinchedInches = 0; // how far the fingers have moved apart since the last change of the zoom
    bool _acceptsGestures = true;
    Tween _scriptedZoom;
    Subject<> _onStartZoom;
};
