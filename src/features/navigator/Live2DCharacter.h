#pragma once

#include "engine/audio/Playback.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "master/characters/AppearanceMasters.h"

struct CardMaster;

// Shows one animated character outside of stories, who can say the lines of the menus. Before it can show another
// character, the present one has to be removed. The layout is a square, in which the figure is visible down to the
// thighs.
class Live2DCharacter : public Component {
public:
    struct Spoken {
        const Live2DUIChatMaster* Line = nullptr;
        Playback Voice;
    };

    // `clothId` is the id of the card whose clothes the character wears. Values below 1 stand for the character's usual
    // clothes.
    static std::string ModelName(const CharacterMaster& character, int clothId);

    // Creates a model, which is hidden at first. If there is already a model, returns that one, even if it shows
    // another character: to change the character, call RemoveAsync() first. If a former model is still being removed,
    // waits for that. Returns null when the character has no such model, when the token was cancelled, or when
    // CreateAsync() or RemoveAsync() has been called again meanwhile.
    Task<Ref<Live2DCharacterController>> CreateAsync(const CharacterMaster* character, int clothId,
                                                     CancelToken token = {});
    // Completes when the model is there; it may still be fading in.
    Task<> ShowAsync(const CharacterMaster* character, int clothId, float fadeTime, CancelToken token = {});
    // Shows the character of this card in the card's own clothes.
    Task<> ShowAsync(const CardMaster* card, float fadeTime);
    // The model is always removed completely. If the token is cancelled, the task ends earlier, but the removal goes
    // on.
    Task<> RemoveAsync(float fadeTime, CancelToken token = {});

    // Plays a random line of this category, with its motion and voice. Plays nothing when there is no such line, or no
    // model.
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
