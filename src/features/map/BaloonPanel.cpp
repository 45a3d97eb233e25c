#include "features/map/BaloonPanel.h"

#include "core/Random.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(BaloonPanel);

void BaloonPanel::SetColor(Color color)
{
    _baloonImage->SetColor(color);
    _triangleImage->SetColor(color);
}

Task<> BaloonPanel::StartFadeAsync()
{
    const CancelToken token = _cycle.Token();
    const auto fadeTo = [this, token](float alpha) {
        return Animate(this, Animated::Alpha(_canvas), alpha, _fadeSeconds, {.ease = Ease::Linear, .token = token});
    };
    _canvas->SetAlpha(0);
    SetActive(true);
    while (true) {
        co_await Delay(Random::Shared().Float(0, _randomSeconds), token);
        co_await fadeTo(1);
        co_await Delay(std::floor(_durationSeconds - 2 * _fadeSeconds), token);
        co_await fadeTo(0);
        co_await Delay(std::floor(*_intervalSeconds), token);
    }
}
