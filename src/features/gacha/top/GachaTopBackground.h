#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/cards/illust/PremiumCardManager.h"

class GachaTopModel;
class Live2DCharacter;

// The background of the gacha screen. It shows the gacha's own picture, one of its pick-up cards, or that card's
// character as a Live2D model.
class GachaTopBackground : public Component {
public:
    static constexpr float FadeTime = 0.2f;

    // Replaces the card or character on the screen with the one that is selected in `model`. Do not call this again
    // before the task has completed.
    Task<> SetCharacterImageAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime = FadeTime);
    Task<> SetBehindImageAsync(std::shared_ptr<const GachaTopModel> model);

protected:
    void OnWake() override;

private:
    Task<> ShowCharacterAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime);
    Task<> HideCharacterAsync(float fadeTime);
    Task<> ShowLive2DAsync(const CardMaster* card, float fadeTime);
    // Returns false if the card must not be shown, because another one was selected meanwhile or its illustration is
    // missing.
    Task<bool> ShowCardBgAsync(std::shared_ptr<Shared::Objects::Card> card, std::shared_ptr<const GachaTopModel> model);
    Task<> BindTextureAsync(Ref<TextureImage> image, std::string path);
    Task<> FadeAsync(Ref<TextureImage> image, bool isShown, float fadeTime = FadeTime);

    Wired<TextureImage> _specificBehindImage{this, "_specificBehindImage"};
    Wired<TextureImage> _pickupBehindImage{this, "_pickupBehindImage"};
    Wired<TextureImage> _pickupCharacterCard{this, "_pickupCharacterCard"};
    Wired<Live2DCharacter> _live2d{this, "_live2d"};
    Wired<Image> _loadingImage{this, "_loadingImage"};
    CardIllustSource _cardSource;
};
