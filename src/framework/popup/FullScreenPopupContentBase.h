#pragma once

#include "engine/scene/Component.h"
#include "framework/popup/PopupText.h"

#include <optional>

class FullScreenPopup;

// The base of what full-screen pages show inside their frame. The layout of each content is "Popup/Content/" followed
// by the name of its class.
class FullScreenPopupContentBase : public Component {
public:
    void Initialize(Ref<FullScreenPopup> popup) { _popup = popup; }

    // Ends as soon as the page has begun to fade in.
    virtual Task<> ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength = {});
    // Ends when the page has faded out and is destroyed.
    virtual Task<> HideAsync();

    void SetTitle(PopupText title);
    template <class... Arguments>
    void SetTitle(CommonTextType type, const FormatArgument& first, const Arguments&... arguments)
    {
        SetTitle(CommonTextTypeExtensions::Format(type, first, arguments...));
    }
    void SetTitleActive(bool isActive);

protected:
    Ref<FullScreenPopup> _popup;
};
