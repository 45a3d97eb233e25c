#pragma once

#include "core/OrderedMap.h"
#include "engine/scene/Component.h"
#include "engine/streams/Event.h"

namespace Engine {

// A message from a web page to the game. The page sends it by opening an address with one of the game's schemes. For
// example, "r2vx://close?sns=abc" has the path "close".
struct WebViewMessage {
    std::string RawAddress;
    std::string Scheme;
    std::string Path;
    OrderedMap<std::string, std::string> Arguments; // as they are written in the address, still percent-encoded
};

// Shows a web page inside the game. The page can load while it is hidden, and appears only when ShowAsync() is called.
class WebView : public Component {
public:
    // Lets pages send messages with this scheme: when the page opens an address that begins with the scheme, OnMessage
    // is raised instead. This works only for pages on the hosts that are listed in the settings.
    virtual void AddScheme(std::string scheme) = 0;
    virtual void SetBouncing(bool bounces) = 0;
    // Makes the page fill this rectangle instead of the rectangle of its own node.
    virtual void Cover(Ref<Rect> area) = 0;

    // Raises `OnPageStarted`, and later `OnPageFinished` or `OnPageFailed`, all after this call has returned.
    virtual void Load(std::string address) = 0;
    // Each of the two tasks ends when the page has faded in or out, or as soon as the other function is called.
    virtual Task<> ShowAsync(float fadeSeconds = 0) = 0;
    virtual Task<> HideAsync(float fadeSeconds = 0) = 0;
    virtual void ClearCache() = 0;

    // OnPageStarted, OnPageFinished and OnPageFailed are raised with the address of the page.
    Event<std::string> OnPageStarted;
    Event<std::string> OnPageFinished;
    Event<std::string> OnPageFailed;
    Event<WebViewMessage> OnMessage;
    // The back key was pressed while the page was shown. The page then hides itself, unless `MayClose` is set and
    // returns false.
    Event<> OnBackKey;
    std::function<bool()> MayClose;
};

} // namespace Engine
