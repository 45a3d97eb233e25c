#pragma once

#include "live/rules/LiveSkillModel.h"

namespace Engine {
class ClipPlayer;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Shows the card whose skill is active, the effects of the skill, and how much time is left.
class SkillWindow : public Component {
public:
    // Loads the portraits and draws the texts once in advance, because doing so in the middle of a song would make the
    // game stutter.
    Task<> PrepareAsync(std::vector<LiveSkillModel> skills);

    void Open(const LiveSkillModel& skill);
    // `share` is the part of the skill's time that is left, from 1 down to 0.
    void SetTimeLeft(float share);
    void Close();

private:
    Task<> LoadPortraitAsync(std::shared_ptr<Shared::Objects::Card> card);
    void Show(const LiveSkillModel& skill);

    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<TextureImage> _portrait{this, "_portrait"};
    Wired<Label> _invokeText{this, "_invokeText"};
    Wired<Label> _nameText{this, "_nameText"};
    Wired<Label> _descriptionText{this, "_descriptionText"};
    Wired<Rect> _gauge{this, "_gauge"};
    // Indexed by card id. Null if the portrait could not be loaded.
    std::map<int, std::shared_ptr<Texture>> _portraits;
};
