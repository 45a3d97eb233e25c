#pragma once

#include "engine/audio/Playback.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "master/characters/AppearanceMasters.h"

struct CardMaster;

// One moving character outside the stories, who can say the lines of the menus. It does not replace the one that it
// has: remove that first. Its layout is a square that shows the figure down to the thighs.
class Live2DCharacter : public Component {
public:
    struct Spoken {
        const Live2DUIChatMaster* Line = nullptr;
        Playback Voice;
    };

    // A cloth id is that of a card; below 1 it is the character's own clothes.
    static std::string ModelName(const CharacterMaster& character, int clothId);

    // Waits for a removal that is under way. The character is hidden. Null when there is no such model, the token was
    // cancelled, or a later creation or removal has taken over.
    Task<Ref<Live2DCharacterController>> CreateAsync(const CharacterMaster* character, int clothId,
                                                     CancelToken token = {});
    // Done when the model is there, while it still fades in.
    Task<> ShowAsync(const CharacterMaster* character, int clothId, float fadeTime, CancelToken token = {});
    // In the card's own clothes.
    Task<> ShowAsync(const CardMaster* card, float fadeTime);
    // Always finishes; the token only ends the waiting for it.
    Task<> RemoveAsync(float fadeTime, CancelToken token = {});

    // Any line of that category, with its motion and voice. Without one, or without a model, nothing is played.
    Spoken Talk(Live2DUIChatCategory category);

    Ref<Live2DCharacterController> Controller() const { return _controller; }
    bool IsLoaded() const { return bool(_controller); }

private:
    Task<> AwaitRemovalAsync(CancelToken token);

    Wired<Live2DCharacterManager> _characterManager{this, "_characterManager"};
    Ref<Live2DCharacterController> _controller;
    int _characterId = 0;
    int _clothId = 0;
    CancelSource _creation;
    Task<> _removal;
};
