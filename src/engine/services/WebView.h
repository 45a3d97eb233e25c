#pragma once

#include "core/OrderedMap.h"
#include "engine/scene/Component.h"
#include "engine/streams/Event.h"

namespace Engine {

// An address of one of the game's schemes that a page has opened: "r2vx://close?sns=abc" has the path "close".
struct WebViewMessage {
    std::string RawAddress;
    std::string Scheme;
    std::string Path;
    OrderedMap<std::string, std::string> Arguments; // as they stand in the address
};

// A web page inside the game. It is hidden until it is shown, also while it loads.
class WebView : public Component {
public:
    // Addresses of this scheme become messages, when the page that opens them is on a host that the settings name.
    virtual void AddScheme(std::string scheme) = 0;
    virtual void SetBouncing(bool bounces) = 0;
    // The page fills this rectangle instead of the one of its own node.
    virtual void Cover(Ref<Rect> area) = 0;

    // Tells `OnPageStarted`, and later `OnPageFinished` or `OnPageFailed`; never within the call.
    virtual void Load(std::string address) = 0;
    // Each is done when its fade is, or when the other one takes over.
    virtual Task<> ShowAsync(float fadeSeconds = 0) = 0;
    virtual Task<> HideAsync(float fadeSeconds = 0) = 0;
    virtual void ClearCache() = 0;

    // With the page's address.
    Event<std::string> OnPageStarted;
    Event<std::string> OnPageFinished;
    Event<std::string> OnPageFailed;
    Event<WebViewMessage> OnMessage;
    // The back key while the page shows. The page then hides itself, unless `MayClose` is set and says no.
    Event<> OnBackKey;
    std::function<bool()> MayClose;
};

} // namespace Engine
