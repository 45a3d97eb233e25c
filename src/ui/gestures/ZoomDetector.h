#pragma once

#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/ScrollView.h"

// Zooms a large content by pinch, wheel and the keys + and -, about the point where the player does it, and never so
// far out that a gap opens. It belongs on the viewport of the content's scroll view, where it gets the wheel first.
class ZoomDetector : public TouchArea, public IScrollHandler, public IKeyHandler {
public:
    // The player begins to zoom.
    const Stream<>& OnStartZoom() const { return _onStartZoom; }
    // The zoom that the content's scale is following.
    float CurrentZoom() const { return _currentZoom; }

    // Whether the player may zoom. Unlike with the component's own switch, a zoom that is under way goes on.
    void SetGesturesEnabled(bool isEnabled) { _acceptsGestures = isEnabled; }

    // At once to the least zoom, at which the content just covers.
    void ResetZoom();
    // Ends where it is when the player zooms or drags. With a negative duration the content just follows.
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
    void SetPinching(bool isPinching);
    void CloseGaps();

    Wired<Rect> _zoomContent{this, "_zoomContent"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect", Optional};
    // What the content is to cover; the whole screen, unless the layout names something.
    Wired<Rect> _rootRect{this, "_rootRect", Optional};
    Setting<float> _maxZoom{this, "_maxZoom", 1.5f};
    Setting<float> _zoomLerpSpeed{this, "_zoomLerpSpeed", 2};

    float _minZoom = 0.5f;
    float _currentZoom = 1;
    bool _isPinching = false;
    float _pinchedInches = 0; // that have not zoomed yet
    bool _acceptsGestures = true;
    Tween _scriptedZoom;
    Subject<> _onStartZoom;
};
