#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/map/MapObjectData.h"

class AreaMap;
class ExpDiffModel;
class MapExpGaugeView;
class MapLoadingView;
class MapModel;
class NormalMap;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// The screen of the town. Shows either one map, or the overview in which every map is a symbol.
class MapPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;
    Task<> FinishOpenAsync() override;

    // Called when the town has opened in place of the home screen, because the player must see one of its maps first.
    // Disables the menu and the buttons of the header, except the back button.
    void DisableHeaders();
    // Shows the map with the id MapModel::CurrentMapId.
    Task<> ShowAsync();
    Task<> ShowAreaMapAsync();
    void CloseAreaMap();
    void UpdateNewCountBalloon();

    // Plays the story of the character that the player has tapped, and then shows the experience gained. Does nothing
    // for people without a story.
    Task<> InvokePushCharacterAsync(std::shared_ptr<MapCharacterData> character);

private:
    Task<> BuildMapAsync();
    Task<> BuildAreaMapAsync();
    void TapSymbol(const AreaMapSymbolData& symbol);
    void GoBack();
    bool IsCurrentMapValid() const;
    Task<std::set<int>> PlayEpisodeAsync(int eventId);
    Task<> ShowExperienceAsync(std::vector<std::pair<int, ExpDiffModel>> units, int spotId);

    Wired<NormalMap> _normalMap{this, "_normalMap"};
    Wired<AreaMap> _areaMap{this, "_areaMap"};
    Wired<MapLoadingView> _loadingScreen{this, "_loadingScreen"};
    Wired<Button> _areaMapButton{this, "_areaMapButton"};
    Wired<MapExpGaugeView> _expGaugeView{this, "_expGaugeView"};
    Wired<Node> _newCountBalloon{this, "_newCountBalloon"};
    Wired<Label> _newCountText{this, "_newCountText"};
    Setting<int> _areaMapId{this, "_areaMapId", 100};
    Setting<Vector2> _mapCenterPosition{this, "_mapCenterPosition", {2048, 1328}};
    Setting<float> _zoomUpDelaySeconds{this, "_zoomUpDelaySeconds", 1};
    Setting<float> _zoomUpDurationSeconds{this, "_zoomUpDurationSeconds", 0.7f};
    Setting<float> _zoomUpRate{this, "_zoomUpRate", 0.5f};

    std::shared_ptr<MapModel> _model;
};
