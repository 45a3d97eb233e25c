#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct CharacterMaster;

// The plate below a band member, with the member's rank, and their name in Chinese and English.
class CharacterNameView : public Component {
public:
    Event<>& OnClick() { return _button->OnClick; }

    // Completes when the plate has faded in.
    Task<> SetDataAsync(const CharacterMaster* character, float fadeDuration);
    Task<> HideAsync(float fadeDuration);

private:
    Wired<Graphic> _background{this, "_background"};
    Wired<Label> _englishName{this, "_englishName"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _characterRank{this, "_characterRank"};
    Wired<Button> _button{this, "_button"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Node> _newBadge{this, "_newBadge"};
};
