#pragma once

#include "features/map/MapObject.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// The picture and the name of a map on its symbol. Every symbol has two of these, of which one is visible: a
// highlighted one for the map that the player is visiting, and a normal one.
class AreaMapSymbolSpot : public Component {
public:
    void SetData(int mapId, const std::string& spotName);

private:
    Wired<TextureImage> _location{this, "_location"};
    Wired<Label> _name{this, "_name"};
};

// The symbol of one map in the overview of the town (AreaMap), with the icons of the characters who have a story to
// tell there.
class AreaMapSymbolObject : public MapObject<AreaMapSymbolData> {
public:
    // Highlights the symbol if it stands for `visitMapId`, the map that the player is visiting.
    void UpdateSpot(int visitMapId);

protected:
    Task<> CreateAsync() override;

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Node> _iconContainer{this, "_iconContainer"};
    Wired<AreaMapSymbolSpot> _spotCurrent{this, "_spotCurrent"};
    Wired<AreaMapSymbolSpot> _spotNormal{this, "_spotNormal"};
};
