#include "features/gacha/draw/anniversary/GachaAnimationAnniversaryFlavorText.h"

REGISTER_COMPONENT(GachaAnimationAnniversaryFlavorCopy);
REGISTER_COMPONENT(GachaAnimationAnniversaryFlavorText);

void GachaAnimationAnniversaryFlavorCopy::SetText(std::string_view text)
{
    _flavor->SetText(text);
    _textAnimation->SetTotalDuration(GachaAnimationAnniversaryFlavorText::TotalSeconds);
}

Task<> GachaAnimationAnniversaryFlavorCopy::PlayAsync(float charDuration, CancelToken token)
{
    _textAnimation->SetDurationText(charDuration);
    co_await Delay(_delay, token);
    _flavor->SetActive(true);
    co_await _textAnimation->PlayAsync(token);
}

void GachaAnimationAnniversaryFlavorText::SetFlavorText(std::string text)
{
    for (const Ref<GachaAnimationAnniversaryFlavorCopy>& copy : _flavors)
        copy->SetText(text);
}

Task<> GachaAnimationAnniversaryFlavorText::PlayAsync(CancelToken token)
{
    std::vector<Task<>> plays;
    for (const Ref<GachaAnimationAnniversaryFlavorCopy>& copy : _flavors)
        plays.push_back(copy->PlayAsync(_charDuration, token));
    co_await CatchCancel(WhenAll(std::move(plays)));
}

void GachaAnimationAnniversaryFlavorText::OnInactive()
{
    for (const Ref<GachaAnimationAnniversaryFlavorCopy>& copy : _flavors)
        copy->Hide();
}
