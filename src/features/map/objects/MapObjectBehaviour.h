#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Operation.h"

enum class LoadSceneType { None, Quest, Tower };
const EnumTable& DescribeEnum(LoadSceneType);

// A quest map or a tower to which an object on the map leads.
struct LoadSceneData {
    LoadSceneType SceneType{};
    int Id = 0;
};
void ParseSetting(std::string_view text, LoadSceneData& data); // reads text such as "Quest:2"

// The operations that the layout of an object on the map can bind to its buttons and animation clips. None of them
// needs the server.
class MapObjectBehaviour : public Component {
public:
    void ShowLoadSceneSelectPopup() const;
    void PlayMapSound(int soundId) const;
    void PlayStampVoice(int stampId) const;
    void PlayOutGameSE(int soundId) const;
    void Vibrate() const;

private:
    Setting<std::vector<LoadSceneData>> _loadScenes{this, "_loadScenes"};
    Setting<std::vector<std::string>> _popupTitles{this, "_popupTitles"}; // only the first is used
    Setting<int> _soundId{this, "soundId", -1}; // the id of a map sound, a stamp or an OutgameSE; -1 for none

    Operation _showLoadScenes{this, "showLoadScenes", [this] { ShowLoadSceneSelectPopup(); }};
    Operation _playMapSound{this, "playMapSound", [this] { PlayMapSound(_soundId); }};
    Operation _playStampVoice{this, "playStampVoice", [this] { PlayStampVoice(_soundId); }};
    Operation _playOutGameSE{this, "playOutGameSE", [this] { PlayOutGameSE(_soundId); }};
    Operation _vibrate{this, "vibrate", [this] { Vibrate(); }};
};
