#pragma once

#include "engine/motion/Spline.h"
#include "features/map/MapObject.h"

class BaloonPanel;

namespace Engine {
class CanvasGroup;
class Label;
class Particles;
} // namespace Engine

namespace Orvel::Spine {
class UISpineController;
}

// A person on a map: either a character with a story to tell, whose title appears in a speech balloon, or somebody in
// the background, who may walk about.
//
// The map waits a few seconds for the figures of all people to load before it is shown. People whose figures take
// longer appear later, and cannot be tapped until then.
class MapCharacterObject : public MapObject<MapCharacterData> {
public:
    Task<> FadeAsync(float start, float end, float duration);
    // Plays a light effect around the character. Called when the character's story has brought the player experience.
    void PlayEffect();

protected:
    Task<> CreateAsync() override;
    void Update() override;

private:
    Task<> ArriveAsync();
    Task<> LoadCharacterAsync();
    Task<> LoadMobAsync();
    void ShowEvent();
    void StartWalk();

    Wired<Label> _eventText{this, "_eventText"};
    Wired<BaloonPanel> _baloonPanel{this, "_baloonPanel"};
    Wired<Orvel::Spine::UISpineController> _spineController{this, "_spineController"};
    Wired<Rect> _spineRect{this, "_spineRect"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Particles> _particle{this, "_particle"};
    // The names of the animations; the motion id in the tables is an index into these lists.
    Setting<std::vector<std::string>> _motionNames{
        this,
        "_motionNames",
        {"00_stay", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "07_talk_B"}};
    Setting<std::vector<std::string>> _mobMotionNames{this,
                                                      "_mobMotionNames",
                                                      {"mob_stay_01", "mob_walk_01", "mob_talk_01", "mob_talk_01",
                                                       "mob_talk_01", "mob_talk_01", "mob_talk_01", "mob_listen_01"}};
    // The scale for the figures of passers-by, whose images are larger than those of the named characters.
    Setting<float> _mobScale{this, "_mobScale", 0.8f};
    // People who walk from one point to another fade in and out within this distance from both ends, in pixels of the
    // map.
    Setting<float> _threasholdDistance{this, "_threasholdDistance", 100};

    bool _isHere = false;
    float _baseAlpha = 1;
    std::optional<Spline> _way; // the path of somebody who walks; empty for everybody else
    float _secondsOnWay = 0;
};
