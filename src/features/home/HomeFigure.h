#pragma once

#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct CharacterMaster;
struct Live2DUIChatMaster;

// Somebody who stands on the home screen, greets the player, and answers a tap with another of their lines.
class HomeFigure : public Component {
public:
    // Takes the place of whoever stands there, as soon as the pictures have arrived.
    void Show(const CharacterMaster* character);

protected:
    void OnWake() override;

private:
    enum Mood { Normal, Joy, Sad };

    static Mood MoodOf(const Live2DUIChatMaster& line);

    Task<> EnterAsync(const CharacterMaster* character);
    void Talk();
    Task<> SayAsync(const Live2DUIChatMaster* line);
    void ShowMood(Mood mood);
    void Replay(std::string_view clip);

    Wired<Image> _image{this, "_image"};
    Wired<Button> _button{this, "_button"};
    Wired<ClipPlayer> _clips{this, "_clips"};
    Wired<Node> _bubble{this, "_bubble"};
    Wired<Node> _namePlate{this, "_namePlate"};
    Wired<Label> _characterName{this, "_characterName"};
    Wired<Label> _message{this, "_message"};

    std::vector<std::shared_ptr<Texture>> _faces; // by mood; null where a picture is missing
    std::vector<const Live2DUIChatMaster*> _lines;
    Task<> _entering;
    Task<> _talking;
};
