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

// The frame of a full-screen page: a title and, if wanted, a close button around the page's content. It fades in and
// out in game time, so the fade stands still while the game's clock is paused.
class FullScreenPopup : public Component {
public:
    static constexpr float ShrinkWithCloseButton = 105;

    void SetContent(Ref<FullScreenPopupContentBase> content);
    void SetTitle(std::string_view title);
    void SetTitleActive(bool isActive);

    // Starts to fade the page in. The task ends at once, and not at the end of the fade. The line under the title
    // becomes shorter by `lineShrinkLength`, to leave room at its right end. Without a length, the line leaves room for
    // the close button, if there is one.
    virtual Task<> ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength = {});
    // Ends when the page has faded out and is destroyed. Further calls during the fade wait for the same end.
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
