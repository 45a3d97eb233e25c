#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/cards/illust/PremiumCardManager.h"

class GachaTopModel;
class Live2DCharacter;

// What lies behind the gacha screen's controls: the gacha's own picture, or a pick-up card, or its character in person.
class GachaTopBackground : public Component {
public:
    static constexpr float FadeTime = 0.2f;

    // Done when the character is there. One call at a time.
    Task<> SetCharacterImageAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime = FadeTime);
    Task<> SetBehindImageAsync(std::shared_ptr<const GachaTopModel> model);

protected:
    void OnWake() override;

private:
    Task<> ShowCharacterAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime);
    Task<> HideCharacterAsync(float fadeTime);
    Task<> ShowLive2DAsync(const CardMaster* card, float fadeTime);
    // False when another card is wanted meanwhile.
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
