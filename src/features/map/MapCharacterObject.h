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

// Somebody on a map: one who has a story to tell stands there, with its title in a balloon; the crowd may walk about.
// The map opens with everybody on it. Only who takes long comes in later, and is neither seen nor tapped before.
class MapCharacterObject : public MapObject<MapCharacterData> {
public:
    Task<> FadeAsync(float start, float end, float duration);
    // Lights up who has just given experience.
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
    // By the motion's id.
    Setting<std::vector<std::string>> _motionNames{
        this,
        "_motionNames",
        {"00_stay", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "06_talk_A", "07_talk_B"}};
    Setting<std::vector<std::string>> _mobMotionNames{this,
                                                      "_mobMotionNames",
                                                      {"mob_stay_01", "mob_walk_01", "mob_talk_01", "mob_talk_01",
                                                       "mob_talk_01", "mob_talk_01", "mob_talk_01", "mob_listen_01"}};
    // The pictures of passers-by are larger than those of people with a name.
    Setting<float> _mobScale{this, "_mobScale", 0.8f};
    // So near to the ends of the way a walker fades.
    Setting<float> _threasholdDistance{this, "_threasholdDistance", 100};

    bool _isHere = false;
    float _baseAlpha = 1;
    std::optional<Spline> _way; // of those who walk
    float _secondsOnWay = 0;
};
