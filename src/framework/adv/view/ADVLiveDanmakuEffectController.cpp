#include "framework/adv/view/ADVLiveDanmakuEffectController.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVLiveDanmakuEffectController, ADVEffectController, ADVViewObjectBase);

Task<> ADVLiveDanmakuEffectController::ShowAsync(float fadeTime)
{
    const CancelToken token = _stream.Renew();
    co_await ADVEffectController::ShowAsync(fadeTime);
    co_await CatchCancel(StreamAsync(token));
}

Task<> ADVLiveDanmakuEffectController::HideAsync(float fadeTime)
{
    _stream.Cancel();
    return ADVEffectController::HideAsync(fadeTime);
}

Task<> ADVLiveDanmakuEffectController::StreamAsync(CancelToken token)
{
    if (!_commentViewBuffer)
        _commentViewBuffer.emplace(_commentViewBase, ViewCount, _commentContainer, true);
    const std::optional<std::string> text = co_await ADVAssetLoader::LoadAsync<std::string>(_commentText);
    Picker comments(ADVUtility::SplitNewline(text.value_or("")));
    Picker icons(*_icons);
    while (!token.IsCancelled()) {
        const float pause = Random::Shared().Float(_minCommentTime, _maxCommentTime);
        co_await Delay(std::floor(pause * 1000) / 1000, token);
        const Ref<ADVLiveDanmakuCommentView> view = _commentViewBuffer->Get();
        view->Render(icons.Get(), comments.Get(), **_commentTextFontSetting);
        view->GetNode()->MoveLast();
        view->SetActive(true);
    }
}

} // namespace Orvel::ADV
