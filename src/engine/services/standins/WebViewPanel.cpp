#include "engine/services/standins/WebViewPanel.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/services/AddressOpener.h"
#include "engine/services/WebAddress.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

namespace Engine {

REGISTER_COMPONENT(WebViewPanel);

void WebViewPanel::OnWake()
{
    _browserButton->OnClick.Add(this, [this] { AddressOpener::Get().Open(_wholeAddress); });
}

void WebViewPanel::SetAddress(std::string address)
{
    const std::optional<WebAddress> parsed = WebAddress::Parse(address);
    _address->SetText(parsed ? parsed->WithoutSecrets() : "");
    _browserButton->SetInteractable(parsed && parsed->IsWebPage());
    _wholeAddress = std::move(address);
}

Task<> WebViewPanel::FadeInAsync(float seconds)
{
    SetActive(true);
    return FadeAsync(1, seconds, {});
}

Task<> WebViewPanel::FadeOutAsync(float seconds)
{
    return FadeAsync(0, seconds, [this] { SetActive(false); });
}

Task<> WebViewPanel::FadeAsync(float alpha, float seconds, std::function<void()> onDone)
{
    _fade.Stop();
    _fade = Animate(this, Animated::Alpha(_group), alpha, seconds, {.timeBase = TimeBase::Real, .onDone = onDone});
    co_await CatchCancel(Task<>(_fade));
}

} // namespace Engine
