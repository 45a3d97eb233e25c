#include "features/gacha/draw/anniversary/GachaAnimationAnniversarySilhouette.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/graphics/LensFlare.h"
#include "engine/graphics/particles/Particles.h"
#include "engine/math/Hue.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/anniversary/GachaAnimationAnniversaryFlavorText.h"
#include "features/gacha/draw/stage/MaterialColor.h"
#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"
#include "framework/extensions/GraphicExtensions.h"

REGISTER_COMPONENT(GachaAnimationAnniversarySilhouette, GachaAnnouncementBase);

void GachaAnimationAnniversarySilhouette::SetData(const GachaAnimationModel& model)
{
    SetSpeech(model);
    for (const Ref<TextureImage>& image : _charaImages)
        image->SetTexture(model.CharaTransparent);
    _slideInCharaImage0->SetTexture(model.AnnivCharaTexture0);
    _slideInCharaImage1->SetTexture(model.AnnivCharaTexture1);
    _slideInCharaImage1->GetRect()->SetHeight(_slideInCharaImage1->GetRect()->Width());
    SetColor(model.AnniversaryColorData);
}

void GachaAnimationAnniversarySilhouette::SetFlavorText(std::string text)
{
    _flavor->SetFlavorText(std::move(text));
}

void GachaAnimationAnniversarySilhouette::SetColor(const GachaAnimationCharacterColorData& colors)
{
    const Color main = colors.MainColor();
    SetMaterialColor(_djSymbol, "_LineColor", main);
    for (const Ref<TextureImage>& image : _charaImages)
        SetMaterialColor(image, "_RGBMulColor", colors.CharaColor());
    for (const Ref<TextureImage>& image : std::vector<Ref<TextureImage>>{_slideInCharaImage0, _slideInCharaImage1}) {
        SetMaterialColor(image, "_WhiteColor", colors.CharaWhiteColor());
        SetMaterialColor(image, "_BlackColor", colors.CharaBlackColor());
    }
    for (const Ref<Label>& text : _coloredTexts)
        Orvel::Extensions::GraphicExtensions::SetRGB(text, main);
    for (const Ref<Graphic>& circle : _djSymbolCircles)
        circle->SetColor(main);
    for (const Ref<Graphic>& image : _coloredImages)
        image->SetColor(main);
    for (const Ref<Particles>& particles : _coloredParticle)
        particles->SetStartColor(colors.ParticleColor().WithAlpha(particles->StartColor().a));
    for (const Ref<LensFlare>& flare : _coloredFlares)
        flare->SetHue(HueOf(colors.FlareColor()));
}

void GachaAnimationAnniversarySilhouette::PreparePlayable()
{
    GachaAnimationCommonPlayable::Prepare(_playableDirector);
}

Task<> GachaAnimationAnniversarySilhouette::PlayAsync(CancelToken token)
{
    _root->SetActive(true);
    SoundPlayer::SE().Play(OutgameSE::AnniversaryGacha2);
    co_await PlayUntilFadedAsync(std::move(token));
    _root->SetActive(false);
    PreparePlayable();
}

Task<> GachaAnimationAnniversarySilhouette::PlayTextAsync()
{
    return _flavor->PlayAsync({});
}
