#include "engine/services/standins/WebViewStandIn.h"

#include "core/Log.h"
#include "core/ServiceSettings.h"
#include "core/Strings.h"
#include "engine/app/Application.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/layout/Layouts.h"
#include "engine/services/WebAddress.h"
#include "engine/services/standins/WebViewPanel.h"

namespace Engine {

REGISTER_COMPONENT(WebView);
REGISTER_COMPONENT(WebViewStandIn, WebView);

namespace {

WebViewMessage ToMessage(const std::string& rawAddress, const WebAddress& address)
{
    // In an address such as "scheme://path", WebAddress takes the path for a host, and changes it to lower case. So the
    // path is cut out of the raw address instead.
    std::string_view path = std::string_view(rawAddress).substr(address.Scheme.size() + 1);
    if (path.starts_with("//"))
        path.remove_prefix(2);
    WebViewMessage message{rawAddress, address.Scheme, std::string(path.substr(0, path.find_first_of("?#")))};

    for (const std::string& argument : Split(address.Query, '&')) {
        const std::size_t sign = argument.find('=');
        if (!argument.empty())
            message.Arguments[argument.substr(0, sign)] = sign == std::string::npos ? "" : argument.substr(sign + 1);
    }
    return message;
}

} // namespace

void WebViewStandIn::AddScheme(std::string scheme)
{
    Note("AddScheme " + scheme);
    _schemes.insert(ToLower(scheme));
}

void WebViewStandIn::SetBouncing(bool bounces)
{
    Note(fmt::format("SetBouncing {}", bounces));
}

void WebViewStandIn::Cover(Ref<Rect> area)
{
    Note("Cover");
    Panel()->GetNode()->SetParent(area->GetNode());
}

void WebViewStandIn::Load(std::string address)
{
    _loading.Cancel();
    _loading = LoadAsync(std::move(address));
}

Task<> WebViewStandIn::ShowAsync(float fadeSeconds)
{
    Note("Show");
    _isShown = true;
    return Panel()->FadeInAsync(fadeSeconds);
}

Task<> WebViewStandIn::HideAsync(float fadeSeconds)
{
    Note("Hide");
    _isShown = false;
    return Panel()->FadeOutAsync(fadeSeconds);
}

void WebViewStandIn::OpenFromPage(const std::string& address)
{
    const std::optional<WebAddress> parsed = WebAddress::Parse(address);
    if (!parsed || !_schemes.contains(parsed->Scheme) || _pageHost.empty())
        return;

    const std::vector<std::string>& hosts = ServiceSettings::Instance().WebViewHosts;
    if (std::ranges::find(hosts, _pageHost) != hosts.end())
        OnMessage.Invoke(ToMessage(address, *parsed));
    else
        LOG_WARNING("A message from a page on {} was ignored", _pageHost);
}

void WebViewStandIn::OnWake()
{
    Application::OnLink.Add(this, [this](const std::string& link) {
        if (_isShown)
            OpenFromPage(link);
    });
}

// Looks for the back key in UpdateEarly(), before the screen below can react to it.
void WebViewStandIn::UpdateEarly()
{
    if (!_isShown || !Input::KeyPressed(Key::Escape))
        return;
    Input::TakeKey(Key::Escape);
    OnBackKey.Invoke();
    if (IsAlive() && _isShown && (!MayClose || MayClose()))
        HideAsync().Forget();
}

void WebViewStandIn::OnDestroy()
{
    Destroy(_panel);
}

Ref<WebViewPanel> WebViewStandIn::Panel()
{
    if (!_panel) {
        _panel = Instantiate(Layouts::Load<WebViewPanel>("WebViewPanel"), GetNode());
        _panel->SetActive(false);
    }
    return _panel;
}

Task<> WebViewStandIn::LoadAsync(std::string address)
{
    const std::optional<WebAddress> page = WebAddress::Parse(address);
    const bool isPage = page && page->IsWebPage();
    Note(isPage ? "Load " + page->WithoutSecrets() : "Load");
    _pageHost = isPage ? page->Host : "";
    Panel()->SetAddress(address);

    co_await ServiceDelay();
    OnPageStarted.Invoke(address);
    co_await ServiceDelay();
    (isPage ? OnPageFinished : OnPageFailed).Invoke(address);
}

} // namespace Engine
