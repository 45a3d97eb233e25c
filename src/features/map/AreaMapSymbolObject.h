#pragma once

#include "features/map/MapObject.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// One look of a map's symbol: its picture and its name.
class AreaMapSymbolSpot : public Component {
public:
    void SetData(int mapId, const std::string& spotName);

private:
    Wired<TextureImage> _location{this, "_location"};
    Wired<Label> _name{this, "_name"};
};

// A map of the town on the map of its areas, with the faces of those who are there.
class AreaMapSymbolObject : public MapObject<AreaMapSymbolData> {
public:
    // The map that is being visited looks different.
    void UpdateSpot(int visitMapId);

protected:
    Task<> CreateAsync() override;

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Node> _iconContainer{this, "_iconContainer"};
    Wired<AreaMapSymbolSpot> _spotCurrent{this, "_spotCurrent"};
    Wired<AreaMapSymbolSpot> _spotNormal{this, "_spotNormal"};
};
