#pragma once

#include "engine/services/WebView.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Completion.h"
#include "framework/popup/FullScreenPopupCreator.h"

// A web page on the whole screen. It answers with the first address of the game's scheme that the page opens.
class WebViewPopup : public FullScreenPopupContentBase {
public:
    static constexpr const char* URLScheme = "r2vx";

    Task<> ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength = {}) override;
    Task<> ShowAsync(std::string url, bool withCloseButton, std::optional<float> lineShrinkLength = {});
    // Or a literal address would be taken for `withCloseButton`.
    Task<> ShowAsync(const char* url, bool withCloseButton) { return ShowAsync(std::string(url), withCloseButton); }
    Task<> HideAsync() override;
    void LoadUrl(std::string url);

    // The page's first message; its arguments are outside input. The back key and the popup's end give an empty one.
    // The caller then hides the popup.
    Task<WebViewMessage> CloseTask() const { return _taskSource.Get(); }
    // Each time that a page has faded in.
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
