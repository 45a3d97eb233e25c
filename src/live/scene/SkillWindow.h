#pragma once

#include "live/rules/LiveSkillModel.h"

namespace Engine {
class ClipPlayer;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Tells whose skill is at work, what it does, and for how much longer.
class SkillWindow : public Component {
public:
    // Loads the portraits and makes the glyphs, which must not wait for the middle of the song.
    Task<> PrepareAsync(std::vector<LiveSkillModel> skills);

    void Open(const LiveSkillModel& skill);
    // From 1 down to 0.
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
    // By card id.
    std::map<int, std::shared_ptr<Texture>> _portraits;
};
