#include "ui/gestures/ZoomDetector.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerDispatch.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/screen/ScreenUtility.h"

REGISTER_COMPONENT(ZoomDetector, TouchArea);

namespace {

constexpr float ZoomPerStep = 0.3f;     // a step is a notch of the wheel, or an inch of a pinch
constexpr float PinchThreshold = 0.05f; // in inches; fingers that rest on the screen move by less
constexpr float CloseEnough = 0.001f;

} // namespace

void ZoomDetector::ResetZoom()
{
    CancelZoomTo();
    _currentZoom = _minZoom = CoveringZoom();
    _zoomContent->SetPivot({0, 0});
    _zoomContent->SetScale(_currentZoom);
    CloseGaps();
}

void ZoomDetector::ZoomTo(float zoomRate, float durationSeconds, float delaySeconds)
{
    CancelZoomTo();
    if (durationSeconds < 0)
        _currentZoom = Limited(zoomRate);
    else
        _scriptedZoom = Animate(this, Animated::Variable(_currentZoom), Limited(zoomRate), durationSeconds,
                                {.ease = Ease::OutQuad, .delay = delaySeconds});
}

void ZoomDetector::OnScroll(const PointerEvent& event)
{
    if (!_acceptsGestures)
        return;
    StartZoomAt(event.position);
    ZoomBy(event.scroll.y);
}

bool ZoomDetector::OnKey(KeyStroke stroke)
{
    const bool zoomsIn = stroke.key == Key{'+'} || stroke.key == Key{'='};
    if (!_acceptsGestures || !(zoomsIn || stroke.key == Key{'-'}))
        return false;
    StartZoomAt(RootRect().WorldBounds().Center());
    ZoomBy(zoomsIn ? 1 : -1);
    return true;
}

void ZoomDetector::OnStart()
{
    if (_scrollRect)
        _scrollRect->OnDragBegan.Add(this, [this] { CancelZoomTo(); });
    ResetZoom();
    Screen::OnChanged.Add(this, [this] { CoverAgain(); });
}

void ZoomDetector::Update()
{
    FollowPinch();
    // If the game's window grows while ZoomTo() is running, the content may no longer cover `_rootRect`. So the zoom is
    // limited again in each frame.
    _currentZoom = Limited(_currentZoom);
    const float scale = _zoomContent->Scale().x;
    if (std::abs(scale - _currentZoom) > CloseEnough) {
        _zoomContent->SetScale(Lerp(scale, _currentZoom, _zoomLerpSpeed * Clock::Delta()));
        CloseGaps();
    }
}

const Rect& ZoomDetector::RootRect() const
{
    return _rootRect ? *_rootRect : *GetNode()->Root()->GetRect();
}

float ZoomDetector::CoveringZoom() const
{
    const Vector2 covering = RootRect().Size() / _zoomContent->Size();
    return std::max(covering.x, covering.y);
}

// Called when the game's window has changed its size. The zoom stays the same if the content still covers `_rootRect`.
void ZoomDetector::CoverAgain()
{
    _minZoom = CoveringZoom();
    _currentZoom = Limited(_currentZoom);
    _zoomContent->SetScale(_currentZoom);
    CloseGaps();
}

// Keeps the zoom between _minZoom, at which the content just covers `_rootRect`, and _maxZoom. If _minZoom is greater
// than _maxZoom, returns _minZoom.
float ZoomDetector::Limited(float zoom) const
{
    return std::max(_minZoom, std::min(zoom, *_maxZoom));
}

// Moves the content's pivot to this point of the screen, so that the content grows and shrinks around it. The content
// does not move.
void ZoomDetector::StartZoomAt(Vector2 screenPoint)
{
    CancelZoomTo();
    _zoomContent->SetPivot(_zoomContent->Pivot() + ToLocal(*_zoomContent, screenPoint) / _zoomContent->Size());
    TransformExtensions::SetScreenPosition(_zoomContent, screenPoint);
    _onStartZoom.Emit();
}

void ZoomDetector::ZoomBy(float steps)
{
    _currentZoom = Limited(_currentZoom + steps * ZoomPerStep);
}

void ZoomDetector::FollowPinch()
{
    const std::span<const Touch> touches = Input::Touches();
    if (touches.size() < 2)
        return SetPinching(false);
    if (!_acceptsGestures)
        return;

    const Touch first = touches[0];
    const Touch second = touches[1];
    if (!_isPinching) {
        // Both fingers must be on the content. Otherwise, pressing a button in front of the content would zoom while
        // another finger rests on the content.
        if (!IsOnContent(first.position) || !IsOnContent(second.position))
            return;
        SetPinching(true);
        _pinchedInches = 0;
        StartZoomAt((first.position + second.position) / 2);
    }
    const float before = Distance(first.position - first.movement, second.position - second.movement);
    _pinchedInches += (Distance(first.position, second.position) - before) / ScreenUtility::DPI();
    if (std::abs(_pinchedInches) >= PinchThreshold) {
        PointerDispatch::DropPresses();
        ZoomBy(std::exchange(_pinchedInches, 0.0f));
    }
}

bool ZoomDetector::IsOnContent(Vector2 screenPoint) const
{
    const Ref<Node> element = ElementAt(screenPoint);
    return element && element->IsWithin(*GetNode());
}

void ZoomDetector::SetPinching(bool isPinching)
{
    if (std::exchange(_isPinching, isPinching) != isPinching && _scrollRect) {
        _scrollRect->SetHorizontal(!isPinching);
        _scrollRect->SetVertical(!isPinching);
    }
}

void ZoomDetector::CloseGaps()
{
    const Box content = _zoomContent->WorldBounds();
    const Box root = RootRect().WorldBounds();
    const Vector2 shift{std::min(0.0f, root.Left() - content.Left()) + std::max(0.0f, root.Right() - content.Right()),
                        std::min(0.0f, root.Bottom() - content.Bottom()) + std::max(0.0f, root.Top() - content.Top())};
    TransformExtensions::SetScreenPosition(_zoomContent, _zoomContent->WorldPosition().XY() + shift);
}
