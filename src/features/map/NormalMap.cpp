#include "features/map/NormalMap.h"

#include "engine/tasks/Combinators.h"
#include "shared/services/ActionLogType.h"
#include "ui/gestures/ZoomDetector.h"

REGISTER_COMPONENT(NormalMap, MapBase);

Task<> NormalMap::ShowAsync(std::vector<std::shared_ptr<MapCharacterData>> characters,
                            std::vector<std::shared_ptr<MapStaticObjectData>> objects, int mapId)
{
    co_await MapBaseOf::ShowAsync(std::move(characters), std::move(objects), mapId);
    Shared::Objects::ActionLogTypeExtensions::Send(Shared::Services::ActionLogType::NormalMapEnter, mapId);
}

void NormalMap::PlayEffectInSpot(int spotId)
{
    for (const Ref<MapCharacterObject>& object : _mapObjects)
        if (object->Data->SpotId == spotId)
            object->PlayEffect();
}

Task<> NormalMap::FadeCharactersAsync(float start, float end, float duration)
{
    std::vector<Task<>> fades;
    for (const Ref<MapCharacterObject>& object : _mapObjects)
        fades.push_back(object->FadeAsync(start, end, duration));
    return WhenAll(std::move(fades));
}

void NormalMap::SetActiveZoom(bool isActive)
{
    _mapZoomDetector->SetGesturesEnabled(isActive);
}
