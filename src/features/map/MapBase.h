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

// A large picture that one drags and zooms, with what stands on it.
class MapBase : public Component {
public:
    // Shows all that fits on the screen.
    void ResetZoom();
    // Brings that point of the map to the middle; without a duration at once. The player's finger stops it.
    void MoveTo(Vector2 position, float durationSeconds, float delaySeconds);
    void CancelMoveTo() { _movement.Stop(); }
    void ZoomTo(float zoomRate, float durationSeconds, float delaySeconds);

protected:
    MapBase() = default;

    void OnWake() override;
    void Update() override;

    // False when the map of this id stands already. Otherwise everything goes, together with what an earlier map was
    // still waiting for.
    bool BeginBuilding(int mapId);
    // Begins with the map's picture. When anything fails, the map counts as not built.
    Task<> FinishBuildingAsync(std::vector<Task<>> items);
    Task<> CreateObjectAsync(std::shared_ptr<MapStaticObjectData> object);
    // A tap is also the end of what moves the view by itself.
    void StopByItself();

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

// The same with items of one kind, which answer a tap. TObject is a MapObject<TData>.
template <class TObject, class TData> class MapBaseOf : public MapBase {
public:
    // The item that was tapped.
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
            StopByItself();
            _onPush.Emit(data);
        });
        _mapObjects.push_back(item);
        return item->ShowAsync(std::move(data));
    }

    Wired<TObject> _mapObjectBase{this, "_mapObjectBase"};
    Subject<std::shared_ptr<TData>> _onPush;
};
