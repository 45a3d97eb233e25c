#pragma once

#include "engine/base/OnExit.h"
#include "engine/scene/Component.h"

namespace Engine {
class Canvas;
class CanvasGroup;
class Image;
} // namespace Engine

// The overlay that a screen shows over itself while it fetches what it needs. There is one at a time.
//
//     const auto loading = InSceneLoading::ShowWithUsing();
class InSceneLoading : public Component {
public:
    static constexpr float Duration = 0.2f;
    static constexpr int DefaultSortOrder = 100;

    // It stands when the call returns, in place of one that is showing; the task is its fading in.
    // It is hidden at the latest when its owner ends.
    static Task<> ShowAsync(Ref<Owner> owner, int sortOrder = DefaultSortOrder);
    static Task<> HideAsync();
    // The guard hides whichever overlay is showing when it goes.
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
