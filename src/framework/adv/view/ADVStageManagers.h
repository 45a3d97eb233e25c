#pragma once

#include "framework/adv/view/ADVViewAnimationEffect.h"
#include "framework/adv/view/ADVViewBackground.h"
#include "framework/adv/view/ADVViewCharacter.h"
#include "framework/adv/view/ADVViewItem.h"
#include "framework/adv/view/ADVViewShaderEffect.h"
#include "framework/adv/view/ADVViewSheet.h"

namespace Orvel::ADV {

// The layers of the stage, through which commands reach the views. What one creates becomes its child.

class ADVBackgroundImageManager : public Component {
public:
    Ref<ADVViewBackground> BackgroundView() const { return _background; }
    float GetWidth() const { return GetRect()->Width(); }

    // Both do nothing when the script has removed the backdrop.
    Task<> ShowImageAsync(const std::string& bgImgPath, float duration, const std::string& transitionType);
    Task<> ShowColorAsync(Color color, float duration);

private:
    Wired<ADVViewBackground> _background{this, "_background"};
};

class ADVMiddlegroundImageManager : public Component {
public:
    Task<> FadeAsync(float from, float to, float duration) { return _middleground->FadeAsync(from, to, duration); }

private:
    Wired<ADVViewMiddleground> _middleground{this, "_middleground"};
};

class ADVForegroundImageManager : public Component {
public:
    Task<> FadeAsync(float from, float to, float duration) { return _foreground->FadeAsync(from, to, duration); }

private:
    Wired<ADVViewForeground> _foreground{this, "_foreground"};
};

class ADVCharacterManager : public Component {
public:
    // -1 for an unknown name.
    static int GetCharacterId(const std::string& characterName);
    static Task<> SetCharacterParameterAsync(Ref<ADVViewCharacter> view, const ADVCharacterParam& param);
    static void SetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters,
                                     const std::string& speakerName);
    static void ResetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters);

    Ref<ADVViewCharacter> Create();

private:
    Wired<ADVViewCharacter> _characterTemplate{this, "_characterTemplate"};
};

class ADVItemManager : public Component {
public:
    Ref<ADVViewObjectBase> Create(const std::string& itemName);

private:
    Wired<ADVViewItem> _itemTemplate{this, "_itemTemplate"};
};

enum class ADVEffectType { Shader, Animation, Particle };

class ADVEffectManager : public Component {
public:
    // Particles show nothing.
    Task<> ShowAsync(ADVEffectType effectType, const std::string& effectName);
    void Hide();

private:
    Wired<ADVViewShaderEffect> _shaderEffect{this, "_shaderEffect"};
    Wired<ADVViewAnimationEffect> _animationEffect{this, "_animationEffect"};
};

} // namespace Orvel::ADV
