#pragma once

#include "engine/streams/Subject.h"
#include "features/map/objects/MapObjectBehaviour.h"
#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// One of the places to which a thing on the map leads.
class MapLoadSceneSelectCellView : public Component {
public:
    void Setup(const LoadSceneData& data);
    Stream<LoadSceneData> OnClick() const { return _onClick; }

    // The path of the banner, and what is written on it. A tower that the tables do not know has no banner.
    static std::pair<std::string, std::string> GetContext(const LoadSceneData& data);

private:
    Wired<TextureImage> _bannerImage{this, "_bannerImage"};
    Wired<Button> _button{this, "_button"};
    Wired<Label> _text{this, "_text"};
    LoadSceneData _data;
    Subject<LoadSceneData> _onClick;
};

// Lets the player choose among them.
class MapLoadSceneSelectPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync(std::string title, std::vector<LoadSceneData> entries);

private:
    using QZVPopupContentBase::ShowAsync;

    static Task<> LeaveForAsync(Ref<MapLoadSceneSelectPopup> popup, LoadSceneData entry);
    static void LoadScene(const LoadSceneData& entry);

    Wired<MapLoadSceneSelectCellView> _viewBase{this, "_viewBase"};
};
