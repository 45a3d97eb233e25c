#include "features/gacha/top/GachaTopBackground.h"

#include "core/Format.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "features/gacha/top/GachaTopModel.h"
#include "features/navigator/Live2DCharacter.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaMaster.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(GachaTopBackground);

void GachaTopBackground::OnWake()
{
    _loadingImage->SetMaterial(TextureExtensions::GetLoadingMaterial(*_loadingImage));
}

Task<> GachaTopBackground::SetCharacterImageAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime)
{
    if (!model->ShowCard.Get())
        co_return co_await HideCharacterAsync(fadeTime);
    SetBehindImageAsync(model).Forget();
    _loadingImage->SetActive(true);
    const OnExit hideLoading([this] { _loadingImage->SetActive(false); });
    co_await HideCharacterAsync(fadeTime);
    co_await ShowCharacterAsync(model, fadeTime);
}

Task<> GachaTopBackground::ShowCharacterAsync(std::shared_ptr<const GachaTopModel> model, float fadeTime)
{
    const CardMaster* card = model->ShowCard.Get();
    if (!card || (model->HasSpecificBG() && !model->IsLive2DMode.Get()))
        co_return;
    if (model->IsLive2DMode.Get())
        co_return co_await ShowLive2DAsync(card, fadeTime);
    const auto preview = Shared::Objects::Card::CreatePerfectCard(card->Id, CardIllustType::MaxLimitBreak);
    if (co_await ShowCardBgAsync(preview, model))
        co_await FadeAsync(_pickupCharacterCard, true, fadeTime);
}

Task<> GachaTopBackground::HideCharacterAsync(float fadeTime)
{
    return WhenAll(_live2d->RemoveAsync(fadeTime), FadeAsync(_pickupCharacterCard, false, fadeTime));
}

Task<> GachaTopBackground::ShowLive2DAsync(const CardMaster* card, float fadeTime)
{
    co_await _live2d->ShowAsync(card, fadeTime);
    if (!_live2d->IsLoaded())
        co_return;
    const auto button = _live2d->Controller()->GetComponentInDisplay<HoldButton>();
    button->SetActive(true);
    button->OnClick.Add(this, [this] { _live2d->Talk(Live2DUIChatCategory::MenuCommon); });
}

Task<bool> GachaTopBackground::ShowCardBgAsync(std::shared_ptr<Shared::Objects::Card> card,
                                               std::shared_ptr<const GachaTopModel> model)
{
    _cardSource.Rest();
    const auto illustration = co_await _cardSource.LoadAsync(*card);
    if (!model->ShowCard.Get() || model->ShowCard.Get()->Id != card->Id)
        co_return false;
    _pickupCharacterCard->SetTexture(illustration);
    card->AdjustCardIllustFullScreenPosition(*_pickupCharacterCard->GetRect());
    co_return illustration != nullptr;
}

Task<> GachaTopBackground::SetBehindImageAsync(std::shared_ptr<const GachaTopModel> model)
{
    const GachaMaster* gacha = model->SelectedGachaMaster.Get();
    const CardMaster* card = model->ShowCard.Get();
    const bool hasPicture = model->HasSpecificBG();
    const auto isLeft = [&] { return model->SelectedGachaMaster.Get() != gacha; };
    if (hasPicture)
        co_await BindTextureAsync(_specificBehindImage, Format("ondemand/gacha/top/specific/{0:00000}.jpg", gacha->Id));
    // The player may have selected another gacha meanwhile. The background of that gacha may already be loaded, and
    // must not be replaced.
    if (card && !isLeft())
        co_await BindTextureAsync(_pickupBehindImage,
                                  Format("ondemand/gacha/top/live2d_bg/card_background_{0:D9}_1.jpg", card->Id));
    if (isLeft())
        co_return;
    FadeAsync(_specificBehindImage, hasPicture).Forget();
    FadeAsync(_pickupBehindImage, (card && !hasPicture) || model->IsLive2DMode.Get()).Forget();
}

Task<> GachaTopBackground::BindTextureAsync(Ref<TextureImage> image, std::string path)
{
    return TextureExtensions::BindAsync(path, image);
}

Task<> GachaTopBackground::FadeAsync(Ref<TextureImage> image, bool isShown, float fadeTime)
{
    return Animate(this, Animated::Alpha(image), isShown ? 1 : 0, fadeTime);
}
