#include "features/gacha/draw/steps/GachaAnimationNextMemberAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/math/Hue.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffectApplyer.h"
#include "features/gacha/draw/stage/MaterialColor.h"
#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"
#include "features/gacha/draw/steps/GachaAnimationRankUpAnimation.h"
#include "framework/extensions/GraphicExtensions.h"
#include "master/cards/RarityMaster.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/text/kinetic/KineticTypoPlayer.h"

REGISTER_COMPONENT(GachaAnimationNextMemberAnimation);

using Orvel::Extensions::GraphicExtensions;

namespace {

constexpr int RarityWithObjects = 4;
constexpr int MostWithoutReflection = 2;

} // namespace

void GachaAnimationNextMemberAnimation::SetRarity(int rarityId)
{
    _currentRarity = rarityId;
    _meter->Show(rarityId);
    _gradationImage->SetMaterial(At(*_charaGradations, rarityId));
    _shadowImage->SetMaterial(At(*_shadowGradations, rarityId));
    _background->SetColor(At(*_bgColors, rarityId));
    _background->SetPicture(At(*_bgSprites, rarityId));
    Tint(At(*_textColors, rarityId));
    for (const Ref<Label>& logo : _logoTexts) {
        FontMaterial material = logo->GetFontMaterial();
        material.outline.color = At(*_logoMaterials, rarityId);
        logo->SetFontMaterial(material);
    }
    const Color flare = At(*_flareColors, rarityId);
    _flareGlow->SetColor(flare);
    _flareController->SetHue(HueOf(flare));
    _flareAnimationDirector->SetActive(rarityId == RarityWithObjects);
    for (const Ref<Node>& object : _rarity4Objects)
        object->SetActive(rarityId == RarityWithObjects);
    _silhouetteReflection->SetActive(rarityId > MostWithoutReflection);
}

void GachaAnimationNextMemberAnimation::Tint(Color color)
{
    for (const Ref<Label>& text : _texts)
        GraphicExtensions::SetRGB(text, color);
    for (const Ref<Graphic>& image : _coloredImages)
        GraphicExtensions::SetRGB(image, color);
    for (const Ref<KineticTypoPlayer>& text : _colorChangeTexts)
        text->ChangeTextColors(color);
}

void GachaAnimationNextMemberAnimation::SetData(int rarityId, std::shared_ptr<Texture> silhouette,
                                                bool isAnniversaryRankUp)
{
    SetRarity(rarityId);
    for (const Ref<TextureImage>& image : _charaImages) {
        image->SetTexture(silhouette);
        image->NativeSize();
    }
    _isAnniversaryRankUp = isAnniversaryRankUp;
}

Task<> GachaAnimationNextMemberAnimation::PlayFirstRarityAsync(CancelToken token)
{
    constexpr float DeafSeconds = 1;
    if (token.IsCancelled())
        co_return;
    _canvas->SetEnabled(true);
    _tapDetector->SetEnabled(true);
    _particle->SetActive(true);
    _playableDirector->SetTime(0);
    _playableDirector->Resume();
    SoundPlayer::SE().Play(OutgameSE::GachaNextMember);
    for (const Ref<KineticTypoPlayer>& text : _textAnims)
        text->PlayAsync(token).Forget();

    co_await CatchCancel(Delay(DeafSeconds, token));
    _tapDetector->Reset();
    co_await CatchCancel(_tapDetector->WaitTapped(token));
}

Task<bool> GachaAnimationNextMemberAnimation::PlayRankUpsAsync(std::shared_ptr<GachaAnimationModel> model,
                                                               Ref<GachaAnimationPostEffectApplyer> effects,
                                                               CancelToken token)
{
    bool isAnnounced = false;
    for (int shownRarity = model->StartingRarity(); model->RankUpCount > 0;) {
        const auto effect = effects->Apply(_postEffect);
        if (model->IsRarest() && shownRarity == GachaAnimationModel::RarityBelowAnniversary) {
            isAnnounced = !token.IsCancelled();
            model->RankUpCount = 0;
            co_await PlayAnniversaryRarityUpAsync(model->AnniversaryColorData, token);
        } else {
            --model->RankUpCount;
            co_await PlayRarityUpAsync(++shownRarity, token);
        }
    }
    co_return isAnnounced;
}

Task<> GachaAnimationNextMemberAnimation::PlayRarityUpAsync(int newRarityId, CancelToken token)
{
    if (token.IsCancelled())
        co_return;
    SetRarity(newRarityId);
    SoundPlayer::SE().Play(OutgameSE::GachaNextMemberUpper);
    _rankUpAnimation->SetRarity(newRarityId);
    co_await CatchCancel(_rankUpAnimation->PlayAsync(token));
}

Task<> GachaAnimationNextMemberAnimation::PlayAnniversaryRarityUpAsync(GachaAnimationCharacterColorData colors,
                                                                       CancelToken token)
{
    if (token.IsCancelled())
        co_return;
    SetRarity(RarityMaster::SpecialId);
    _rankUpAnimation->SetRarity(RarityMaster::SpecialId);
    const Color main = colors.MainColor();
    GraphicExtensions::SetRGB(_background, main);
    SetMaterialColor(_gradationImage, "_RGBMulColor", colors.CharaColor());
    SetMaterialColor(_shadowImage, "_RGBMulColor", colors.CharaColor());
    Tint(main);
    _flareController->SetHue(HueOf(colors.FlareColor()));
    _rankUpAnimation->SetColor(HueOf(main), colors.ParticleColor());
    SetMaterialColor(_logo3d, "_LineColor", main);

    const auto showLogo3d = [this](bool isShown) {
        for (const Ref<Label>& logo : _logoTexts)
            logo->SetActive(!isShown);
        _logo3d->GetNode()->Parent()->SetActive(isShown);
    };
    showLogo3d(true);
    SoundPlayer::SE().Play(OutgameSE::GachaNextMemberUpper);
    co_await CatchCancel(_rankUpAnimation->PlayAsync(token));
    showLogo3d(false);
}

void GachaAnimationNextMemberAnimation::PlayRankUpDistortion()
{
    const bool isDistorted = _isAnniversaryRankUp && _currentRarity == GachaAnimationModel::RarityBelowAnniversary;
    _distortion->SetActive(isDistorted);
    if (isDistorted)
        SoundPlayer::SE().Play(OutgameSE::AnniversaryGachaNoise);
}

void GachaAnimationNextMemberAnimation::Hide()
{
    _canvas->SetEnabled(false);
    _tapDetector->SetEnabled(false);
    _particle->SetActive(false);
    _distortion->SetActive(false);
    PreparePlayable();
    for (const Ref<KineticTypoPlayer>& text : _textAnims)
        text->SetActive(false);
}

void GachaAnimationNextMemberAnimation::PreparePlayable()
{
    SetRarity(GachaAnimationModel::RarityBelowAnniversary);
    _playableDirector->SetTime(0);
    GachaAnimationCommonPlayable::Prepare(_playableDirector);
    _rankUpAnimation->PreparePlayable();
}
