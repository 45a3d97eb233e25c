#include "framework/popup/ScalePopupAnimation.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(Orvel::Popup::ScalePopupAnimation, Orvel::Popup::PopupAnimationBase);

namespace Orvel::Popup {

Task<> ScalePopupAnimation::PlayMotionAsync(bool isOpen)
{
    const PopupMotion& motion = isOpen ? _showMotion : _hideMotion;
    for (const Ref<CanvasGroup>& group : _faded) {
        group->SetAlpha(isOpen ? 0 : 1);
        Animate(this, Animated::Alpha(group), isOpen ? 1.0f : 0.0f, motion.Duration, {.timeBase = TimeBase::Real});
    }
    GetRect()->SetScale(isOpen ? *_smallScale : 1);
    return Animate(this, Animated::Scale(GetNode()), isOpen ? 1 : *_smallScale, motion.Duration,
                   {.ease = motion.TweenEaseType, .timeBase = TimeBase::Real});
}

void ParseSetting(std::string_view text, ScalePopupAnimation::PopupMotion& motion)
{
    const std::vector<std::string_view> words = SplitSettingList(text, true);
    if (words.size() != 2)
        throw FieldError("expected seconds and an ease, such as \"0.2 OutBack\"");
    Engine::ParseSetting(words[0], motion.Duration);
    Engine::ParseSetting(words[1], motion.TweenEaseType);
}

} // namespace Orvel::Popup
