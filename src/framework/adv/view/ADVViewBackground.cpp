#include "framework/adv/view/ADVViewBackground.h"

#include "engine/graphics/Texture.h"
#include "engine/motion/Sequence.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewBackground, ADVViewObjectBase);

Task<> ADVViewBackground::ShowImageAsync(std::string bgImgPath, float duration, std::string transitionType)
{
    const int request = ++_requestCount;
    const std::shared_ptr<Picture> picture = co_await ADVAssetLoader::LoadAsync<Picture>(bgImgPath);
    if (!picture)
        ADVDebugLog::LogError("指定された背景を取得できませんでした => " + bgImgPath);
    // When another picture was requested while this one was loading, the later request wins.
    if (!picture || request != _requestCount)
        co_return;

    Refresh();
    switch (static_cast<TransitionType>(ADVTable::ValueOr(ADVTable::BackgroundTransition(), transitionType, 0))) {
    case TransitionType::None:
        Simple(picture);
        break;
    case TransitionType::CrossFade:
        co_await CrossFadeAsync(picture, Color::White, duration);
        break;
    case TransitionType::BlackOut:
        co_await TransitionColorAsync(picture, duration, Color::Black);
        break;
    case TransitionType::WhiteOut:
        co_await TransitionColorAsync(picture, duration, Color::White);
        break;
    }
}

void ADVViewBackground::Simple(std::shared_ptr<Picture> sprite)
{
    TakeOver();
    _subBackground->SetActive(false);
    UpdateSprite(*_background, std::move(sprite));
}

Task<> ADVViewBackground::CrossFadeAsync(std::shared_ptr<Picture> sprite, Color color, float duration)
{
    const CancelToken token = TakeOver();
    _subBackground->SetActive(true);
    UpdateSprite(*_subBackground, sprite);
    _subBackground->SetColor(color.WithAlpha(0));
    Sequence fade;
    fade.Append(Animated::Alpha(_subBackground), 1, duration).Join(Animated::Alpha(_background), 0, duration);
    if (!co_await CatchCancel(fade.Play(this, {.token = token})))
        co_return;
    _subBackground->SetActive(false);
    Refresh();
    UpdateSprite(*_background, sprite);
    _background->SetColor(color);
}

Task<> ADVViewBackground::TransitionColorAsync(std::shared_ptr<Picture> sprite, float duration, Color color)
{
    const CancelToken token = TakeOver();
    _subBackground->SetActive(true);
    UpdateSprite(*_subBackground, nullptr);
    _subBackground->SetColor(color);
    Sequence fade;
    fade.Append(Animated::Alpha(_background), 0, duration)
        .Call([this, sprite] { UpdateSprite(*_background, sprite); })
        .Append(Animated::Alpha(_background), 1, duration);
    if (!co_await CatchCancel(fade.Play(this, {.token = token})))
        co_return;
    _subBackground->SetActive(false);
    Refresh();
}

void ADVViewBackground::Refresh()
{
    _background->SetColor(Color::White);
    _subBackground->SetColor(Color::White);
    _subBackground->SetPicture(nullptr);
}

// When the background shakes, gaps can appear at the edges of the screen. So a second copy of the picture, which does
// not shake, is shown behind the background.
void ADVViewBackground::OnShaken(Vector3 offset)
{
    _restingBackground->SetActive(offset != Vector3());
    UpdateSprite(*_restingBackground, _background->GetPicture());
    _restingBackground->SetColor(_background->GetColor());
}

void ADVViewBackground::UpdateSprite(Image& image, std::shared_ptr<Picture> sprite)
{
    image.SetPicture(sprite ? std::move(sprite) : Picture::From(std::make_shared<Texture>(Bitmap(1, 1, Color::White))));
}

CancelToken ADVViewBackground::TakeOver()
{
    ++_requestCount;
    return _fadeCanceller.Renew();
}

} // namespace Orvel::ADV
