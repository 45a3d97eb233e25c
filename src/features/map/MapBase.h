#pragma once

#include "engine/layout/CloneShown.h"
#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "features/map/MapObject.h"

class ZoomDetector;

namespace Engine {
class Image;
class ScrollView;
} // namespace Engine

// A large picture that the player can drag and zoom, with objects standing on it.
class MapBase : public Component {
public:
    // Zooms out without an animation, as far as the map still covers the whole screen.
    void ResetZoom();
    // Moves the view until this point of the map is in the middle of the screen. With a duration of 0, the view jumps
    // there at once, without the delay. The movement stops when the player drags or zooms.
    void MoveTo(Vector2 position, float durationSeconds, float delaySeconds);
    void CancelMoveTo() { _movement.Stop(); }
    void ZoomTo(float zoomRate, float durationSeconds, float delaySeconds);

protected:
    MapBase() = default;

    void OnWake() override;
    void Update() override;

    // Returns false if the map with this id is the current one, even if it is still being built. Otherwise destroys all
    // objects of the previous map, and cancels what they were loading.
    bool BeginBuilding(int mapId);
    // Loads the picture of the map, and completes when the picture and all items are ready. If any of them fails,
    // BeginBuilding() allows the same map to be built again.
    Task<> FinishBuildingAsync(std::vector<Task<>> items);
    Task<> CreateObjectAsync(std::shared_ptr<MapStaticObjectData> object);
    // Stops the movements that MoveTo() and ZoomTo() have begun. Called when the player taps an item.
    void StopMovingView();

    Wired<Rect> _objectRect{this, "_objectRect"};
    Wired<ZoomDetector> _mapZoomDetector{this, "_mapZoomDetector"};

private:
    Task<> DrawMapAsync(int mapId);
    void SortObjectOrder();

    Wired<Image> _mapBackImage{this, "_mapBackImage"};
    Wired<ScrollView> _mapScrollView{this, "_mapScrollView"};
    Wired<Rect[]> _resizeRects{this, "_resizeRects"};
    Setting<float> _sortObjectOrderIntervalSeconds{this, "_sortObjectOrderIntervalSeconds", 0.5f};
    Setting<std::vector<std::string>> _topMostObjectPrefixes{
        this, "_topMostObjectPrefixes", {"TopMost", "MostTop", "MapMovieObject"}};

    int _currentMapId = -1;
    float _timeElapsed = 0;
    Tween _movement;
};

// A map with items of one kind that can be tapped, such as characters. TObject is a MapObject<TData>.
template <class TObject, class TData> class MapBaseOf : public MapBase {
public:
    // Emits the data of an item when the player taps it.
    const Stream<std::shared_ptr<TData>>& OnPush() const { return _onPush; }

    Task<> ShowAsync(std::vector<std::shared_ptr<TData>> items,
                     std::vector<std::shared_ptr<MapStaticObjectData>> objects, int mapId)
    {
        if (!BeginBuilding(mapId))
            return {};
        _mapObjects.clear();
        std::vector<Task<>> creations;
        for (auto& object : objects)
            creations.push_back(CreateObjectAsync(std::move(object)));
        for (auto& item : items)
            creations.push_back(CreateItemAsync(std::move(item)));
        return FinishBuildingAsync(std::move(creations));
    }

    void UpdateNewBadge()
    {
        for (const Ref<TObject>& object : _mapObjects)
            object->UpdateNewBadge();
    }

protected:
    std::vector<Ref<TObject>> _mapObjects;

private:
    Task<> CreateItemAsync(std::shared_ptr<TData> data)
    {
        const Ref<TObject> item = CloneShown(_mapObjectBase, _objectRect->GetNode());
        item->OnPush().Add(this, [this, data] {
            StopMovingView();
            _onPush.Emit(data);
        });
        _mapObjects.push_back(item);
        return item->ShowAsync(std::move(data));
    }

    Wired<TObject> _mapObjectBase{this, "_mapObjectBase"};
    Subject<std::shared_ptr<TData>> _onPush;
};
