#include "ui/screen/CanvasHider.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/input/Input.h"
#include "engine/motion/Tween.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/scene/SceneManager.h"

void CanvasHider::Toggle(const std::vector<Ref<CanvasGroup>>& groups, bool isShow)
{
    for (const Ref<CanvasGroup>& group : groups) {
        if (!group)
            continue;
        group->SetCatchesTouches(isShow);
        Animate(group.Get(), Animated::Alpha(group), isShow ? 1 : 0, AnimationDuration);
    }
}

Task<> CanvasHider::HideAsync(std::vector<Ref<CanvasGroup>> groups)
{
    Toggle(groups, false);
    const auto isFinished = std::make_shared<bool>(false);
    OnExit retireBackKey([isFinished] { *isFinished = true; });
    AndroidBackKey::RegisterCallback([isFinished] { return *isFinished = true; }, [isFinished] { return *isFinished; });

    // The first check is in the next frame, because Released() is still true for the tap that has hidden the interface.
    //
    // The interface is also shown again when a key has opened another screen. That screen may use the same canvas
    // groups, and would otherwise be hidden too.
    do {
        co_await NextFrame();
        if (!groups.empty() && std::ranges::all_of(groups, std::logical_not()))
            co_await CancelHere();
    } while (!*isFinished && !Pointer::Released() && !Input::KeyPressed(Key::Enter) && !SceneManager::IsLoading());

    SoundPlayer::SE().Play(OutgameSE::OK);
    Toggle(groups, true);
}
