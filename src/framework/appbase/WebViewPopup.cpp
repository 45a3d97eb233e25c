#include "framework/appbase/WebViewPopup.h"

#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/FullScreenPopup.h"

REGISTER_COMPONENT(WebViewPopup, FullScreenPopupContentBase);

namespace {

constexpr float ViewFadeSeconds = 0.4f;

// Hides the web view, and then the full-screen page around it. This is a free function, because it goes on after the
// popup has been destroyed.
Task<> HideViewThenPageAsync(Ref<WebView> view, Ref<FullScreenPopup> page)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await view->HideAsync(ViewFadeSeconds);
    co_await page->HideAsync();
}

} // namespace

Task<> WebViewPopup::ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength)
{
    co_await FullScreenPopupContentBase::ShowAsync(withCloseButton, lineShrinkLength);
    _hasCloseButton = withCloseButton;
    // The web view reports the back key only while it is visible. This handler is for the time before.
    AndroidBackKey::RegisterCallback(
        [this] {
            GoBack();
            return true;
        },
        [self = Ref(this)] { return !self; });
}

Task<> WebViewPopup::ShowAsync(std::string url, bool withCloseButton, std::optional<float> lineShrinkLength)
{
    co_await ShowAsync(withCloseButton, lineShrinkLength);
    _webview->Cover(_webviewRoot);
    _webview->SetEnabled(true);
    LoadUrl(std::move(url));
}

Task<> WebViewPopup::HideAsync()
{
    _mayReveal = false;
    if (!_hiding.IsRunning())
        _hiding = HideViewThenPageAsync(_webview, _popup);
    return _hiding;
}

void WebViewPopup::LoadUrl(std::string url)
{
    _mayReveal = true;
    if (_webview->IsEnabled())
        _webview->Load(std::move(url));
}

void WebViewPopup::OnWake()
{
    _webview->AddScheme(URLScheme);
    _webview->SetBouncing(false);
    _webview->OnMessage.Add(this, [this](const WebViewMessage& message) {
        _message = message;
        _taskSource.Complete(message);
    });
    _webview->OnPageStarted.Add(this, [this] { _loading->SetActive(true); });
    _webview->OnPageFinished.Add(this, [this] { RevealAsync().Forget(); });
    _webview->OnPageFailed.Add(this, [this] { RevealAsync().Forget(); });
    _webview->OnBackKey.Add(this, [this] { GoBack(); });
    _webview->MayClose = [] { return false; };
    _webview->SetEnabled(false);
}

void WebViewPopup::OnDestroy()
{
    _webview->ClearCache();
    _taskSource.Complete(_message);
}

Task<> WebViewPopup::RevealAsync()
{
    _loading->SetActive(false);
    if (!_mayReveal)
        co_return;
    co_await _webview->ShowAsync(ViewFadeSeconds);
    if (_mayReveal)
        _onShowFinished.Emit();
}

void WebViewPopup::GoBack()
{
    _taskSource.Complete(_message);
    if (_hasCloseButton && IsAlive())
        HideAsync().Forget();
}
