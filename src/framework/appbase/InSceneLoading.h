#pragma once

#include "engine/base/OnExit.h"
#include "engine/scene/Component.h"

namespace Engine {
class Canvas;
class CanvasGroup;
class Image;
} // namespace Engine

// The overlay that covers a screen while it loads something. There is only one at a time.
//
//     const auto loading = InSceneLoading::ShowWithUsing();
class InSceneLoading : public Component {
public:
    static constexpr float Duration = 0.2f;
    static constexpr int DefaultSortOrder = 100;

    // Shows a new overlay, which replaces the one that may already be shown. The overlay catches touches at once, and
    // the task ends when it has faded in. It is hidden when `owner` is destroyed, if not earlier.
    static Task<> ShowAsync(Ref<Owner> owner, int sortOrder = DefaultSortOrder);
    static Task<> HideAsync();
    // Shows the overlay until the returned guard is destroyed. If another overlay has replaced it by then, the guard
    // hides that one.
    static OnExit<void (*)()> ShowWithUsing(int sortOrder = DefaultSortOrder);

private:
    Task<> FadeInAsync(int sortOrder);
    Task<> FadeOutAsync();
    Task<> HideWithAsync(Ref<Owner> owner);

    static inline Ref<InSceneLoading> _instance;

    Wired<Canvas> _canvas{this, "_canvas"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Image> _image{this, "_image"};
};
