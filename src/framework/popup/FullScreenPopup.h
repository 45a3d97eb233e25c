#pragma once

#include "engine/scene/Component.h"

#include <optional>
#include <string_view>

namespace Engine {
class Button;
class CanvasGroup;
class Label;
} // namespace Engine

class FullScreenPopupContentBase;

// The frame of a page that fills the screen, with a title and perhaps a close button. It fades by the game's clock.
class FullScreenPopup : public Component {
public:
    static constexpr float ShrinkWithCloseButton = 105;

    void SetContent(Ref<FullScreenPopupContentBase> content);
    void SetTitle(std::string_view title);
    void SetTitleActive(bool isActive);

    // Done at once, while the page fades in. The line under the title gives up `lineShrinkLength` on its right.
    virtual Task<> ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength = {});
    // Done when the page is destroyed. While it is hiding, further calls wait for the same end.
    virtual Task<> HideAsync();

protected:
    void OnWake() override;

private:
    Task<> FadeOutAndDestroyAsync();

    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Label> _title{this, "_title"};
    Wired<Button> _closeButton{this, "_closeButton"};
    Wired<Rect> _line{this, "_line"};
    Wired<Node> _contentContainer{this, "_contentContainer"};
    Ref<FullScreenPopupContentBase> _content;
    Task<> _hiding;
};
