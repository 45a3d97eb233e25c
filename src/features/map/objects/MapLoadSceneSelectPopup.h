#pragma once

#include "engine/streams/Subject.h"
#include "features/map/objects/MapObjectBehaviour.h"
#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// An entry of MapLoadSceneSelectPopup: a banner that leads to a quest map or a tower.
class MapLoadSceneSelectCellView : public Component {
public:
    void Setup(const LoadSceneData& data);
    Stream<LoadSceneData> OnClick() const { return _onClick; }

    // Returns the path of the banner's picture, and the text on the banner. The path is empty for a tower that the
    // tables do not contain.
    static std::pair<std::string, std::string> GetContext(const LoadSceneData& data);

private:
    Wired<TextureImage> _bannerImage{this, "_bannerImage"};
    Wired<Button> _button{this, "_button"};
    Wired<Label> _text{this, "_text"};
    LoadSceneData _data;
    Subject<LoadSceneData> _onClick;
};

// Lets the player choose one of the places to which an object on the map leads.
class MapLoadSceneSelectPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync(std::string title, std::vector<LoadSceneData> entries);

private:
    using QZVPopupContentBase::ShowAsync;

    static Task<> LeaveForAsync(Ref<MapLoadSceneSelectPopup> popup, LoadSceneData entry);
    static void LoadScene(const LoadSceneData& entry);

    Wired<MapLoadSceneSelectCellView> _viewBase{this, "_viewBase"};
};
