#pragma once

#include "engine/services/WebView.h"
#include "engine/services/standins/StandIn.h"

#include <set>

namespace Engine {

class WebViewPanel;

// A web view that draws no pages. Instead, a panel offers to open the address in the real browser. While the panel is
// shown, a link that the browser passes on to the game is handled as if it had been tapped in this web view.
class WebViewStandIn : public WebView, public RequestList {
public:
    void AddScheme(std::string scheme) override;
    void SetBouncing(bool bounces) override;
    void Cover(Ref<Rect> area) override;
    void Load(std::string address) override;
    Task<> ShowAsync(float fadeSeconds = 0) override;
    Task<> HideAsync(float fadeSeconds = 0) override;
    void ClearCache() override { Note("ClearCache"); }

    // Acts as if the page that was loaded last had opened this address.
    void OpenFromPage(const std::string& address);

protected:
    void OnWake() override;
    void UpdateEarly() override;
    void OnDestroy() override;

private:
    Ref<WebViewPanel> Panel();
    Task<> LoadAsync(std::string address);

    Ref<WebViewPanel> _panel;
    std::set<std::string> _schemes;
    std::string _pageHost;
    Task<> _loading;
    bool _isShown = false;
};

} // namespace Engine
