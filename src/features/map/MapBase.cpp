#include "features/map/MapBase.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "core/Format.h"
#include "engine/app/Clock.h"
#include "engine/graphics/Image.h"
#include "engine/motion/Sequence.h"
#include "engine/widgets/ScrollView.h"
#include "features/map/objects/MapStaticObject.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/gestures/ZoomDetector.h"

namespace {

constexpr Vector2 defaultMapPivot{0.5f, 0.5f};

} // namespace

void MapBase::OnWake()
{
    _mapScrollView->OnDragBegan.Add(this, [this] { CancelMoveTo(); });
    _mapZoomDetector->OnStartZoom().Subscribe(this, [this] { CancelMoveTo(); });
}

void MapBase::Update()
{
    _timeElapsed += Clock::Delta();
    if (_timeElapsed >= *_sortObjectOrderIntervalSeconds)
        SortObjectOrder();
}

void MapBase::ResetZoom()
{
    CancelMoveTo();
    _mapZoomDetector->ResetZoom();
}

void MapBase::ZoomTo(float zoomRate, float durationSeconds, float delaySeconds)
{
    _mapZoomDetector->ZoomTo(zoomRate, durationSeconds, delaySeconds);
}

void MapBase::StopMovingView()
{
    CancelMoveTo();
    _mapZoomDetector->CancelZoomTo();
}

// Scrolls the map until `position` is in the middle of the view. For this, `position` becomes the pivot of the content,
// and the content moves to (0, 0), the middle of the view.
void MapBase::MoveTo(Vector2 position, float durationSeconds, float delaySeconds)
{
    CancelMoveTo();
    const Ref<Rect> content = _mapScrollView->Content();
    const Vector2 pivot = position / content->Size();
    content->SetPosition({0, 0});
    if (durationSeconds <= 0) {
        content->SetPivot(pivot);
        return;
    }
    content->SetPivot(defaultMapPivot);
    const AnimatedValue<Vector2> pivotOfContent{content, [content] { return content->Pivot(); },
                                                [content](Vector2 value) { content->SetPivot(value); }};
    _movement = Sequence()
                    .Wait(delaySeconds)
                    .Append(pivotOfContent, pivot, durationSeconds, {.ease = Ease::OutQuint})
                    .Join(Animated::Position(content), {0, 0}, durationSeconds, {.ease = Ease::OutQuint})
                    .Play(this);
}

bool MapBase::BeginBuilding(int mapId)
{
    if (std::exchange(_currentMapId, mapId) == mapId)
        return false;
    TransformExtensions::DestroyChildren(_objectRect);
    return true;
}

Task<> MapBase::FinishBuildingAsync(std::vector<Task<>> items)
{
    items.push_back(DrawMapAsync(_currentMapId));
    const auto built = co_await Outcome(WhenAll(std::move(items)));
    if (!built)
        _currentMapId = -1;
    built.Rethrow();
    SortObjectOrder();
    ResetZoom();
}

Task<> MapBase::DrawMapAsync(int mapId)
{
    const auto map =
        co_await AssetBundleAssetLoader::Instance()->LoadAsync<Template<Image>>(Format("map{0:00}", mapId));
    if (mapId != _currentMapId)
        co_return;
    if (!map) {
        LOG_ERROR("The picture of the map {} is missing", mapId);
        _mapBackImage->SetPicture(nullptr);
        co_return;
    }
    const Ref<Image> picture = Instantiate(map, _objectRect->GetNode());
    _mapBackImage->SetPicture(picture->GetPicture());
    for (const Ref<Rect>& rect : _resizeRects)
        rect->SetSize(picture->GetRect()->Size());
    // The picture may come with decorations. They move to _objectRect, so that SortObjectOrder() can draw them in front
    // of some people and behind others.
    for (const Ref<Node>& decoration : picture->GetNode()->Children())
        decoration->SetParent(_objectRect->GetNode());
    Destroy(picture.As<Component>());
}

Task<> MapBase::CreateObjectAsync(std::shared_ptr<MapStaticObjectData> data)
{
    const Ref<MapStaticObject> object = Instantiate(data->LoadObjectBase(), _objectRect->GetNode());
    return object->ShowAsync(std::move(data));
}

// Sorts the objects so that those further down on the picture, which are nearer to the viewer, are drawn over the
// others.
void MapBase::SortObjectOrder()
{
    _timeElapsed = 0;
    const auto placeOf = [this](const Ref<Node>& child) {
        const Ref<Rect> rect = child->GetRect();
        const bool isTopMost = std::ranges::any_of(
            *_topMostObjectPrefixes, [&](const std::string& part) { return child->Name().contains(part); });
        return std::pair(isTopMost, -(rect->LocalPosition().y + rect->Bounds().Bottom() * rect->Scale().y));
    };
    std::vector<std::pair<std::pair<bool, float>, Ref<Node>>> order;
    for (const Ref<Node>& child : _objectRect->GetNode()->Children())
        order.emplace_back(placeOf(child), child);
    if (std::ranges::is_sorted(order, {}, &decltype(order)::value_type::first))
        return;
    std::ranges::stable_sort(order, {}, &decltype(order)::value_type::first);
    for (const auto& [place, child] : order)
        child->MoveLast();
}
