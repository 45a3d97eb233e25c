#include "features/map/AreaMapSymbolObject.h"

#include "core/Format.h"
#include "engine/layout/CloneShown.h"
#include "engine/text/Label.h"
#include "master/characters/CharacterMaster.h"
#include "master/town/MapMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(AreaMapSymbolSpot);
REGISTER_COMPONENT(AreaMapSymbolObject);

void AreaMapSymbolSpot::SetData(int mapId, const std::string& spotName)
{
    _name->SetText(spotName);
    const std::string path = Format("ondemand/map_area/icon_{0:000}.jpg", mapId);
    ShowTexture(path, _location);
}

Task<> AreaMapSymbolObject::CreateAsync()
{
    for (const auto& character : Data->Characters) {
        const auto icon = CloneShown(_icon);
        ShowTexture(character->Master->LoadCharacterIconImageAsync(), icon);
    }
    _iconContainer->SetActive(!Data->Characters.empty());
    for (const auto& spot : {Ref<AreaMapSymbolSpot>(_spotCurrent), Ref<AreaMapSymbolSpot>(_spotNormal)})
        spot->SetData(Data->MapId, Data->Master->Name);
    UpdateNewBadge();
    return {};
}

void AreaMapSymbolObject::UpdateSpot(int visitMapId)
{
    _spotCurrent->SetActive(Data->MapId == visitMapId);
    _spotNormal->SetActive(Data->MapId != visitMapId);
}
