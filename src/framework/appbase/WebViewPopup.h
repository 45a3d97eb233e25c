#pragma once

#include "engine/services/WebView.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Completion.h"
#include "framework/popup/FullScreenPopupCreator.h"

// Shows a web page on the whole screen. When the page opens an address that begins with URLScheme, the popup returns
// that address as its answer.
class WebViewPopup : public FullScreenPopupContentBase {
public:
    static constexpr const char* URLScheme = "r2vx";

    Task<> ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength = {}) override;
    Task<> ShowAsync(std::string url, bool withCloseButton, std::optional<float> lineShrinkLength = {});
    // Without this function, a string literal would be converted to a bool and passed as `withCloseButton`.
    Task<> ShowAsync(const char* url, bool withCloseButton) { return ShowAsync(std::string(url), withCloseButton); }
    Task<> HideAsync() override;
    void LoadUrl(std::string url);

    // Returns the first message that the page sends. The message is empty if the player presses the back key first, or
    // if the popup is destroyed. The popup may still be open afterwards, so the caller has to hide it. The arguments of
    // a message come from outside and must not be trusted.
    Task<WebViewMessage> CloseTask() const { return _taskSource.Get(); }
    // Raised each time that a page has faded in.
    const Stream<>& OnShowFinished() const { return _onShowFinished; }

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    Task<> RevealAsync();
    void GoBack();

    Wired<WebView> _webview{this, "_webview"};
    Wired<Rect> _webviewRoot{this, "_webviewRoot"};
    Wired<Node> _loading{this, "_loading"};
    Completion<WebViewMessage> _taskSource{this};
    Subject<> _onShowFinished;
    bool _mayReveal = true;
    bool _hasCloseButton = false;
    WebViewMessage _message;
    Task<> _hiding;
};
