#include "live/scene/SkillWindow.h"

#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(SkillWindow);

// The rarest cards have four effects, and the window has two lines.
static std::string InPairs(const std::string& description)
{
    const std::vector<std::string> effects = Split(description, '\n');
    std::string text = effects.front();
    for (std::size_t index = 1; index < effects.size(); ++index)
        text += (index % 2 == 1 ? "　" : "\n") + effects[index];
    return text;
}

Task<> SkillWindow::PrepareAsync(std::vector<LiveSkillModel> skills)
{
    for (const LiveSkillModel& skill : skills) {
        const auto portrait =
            co_await Outcome(skill.Card->LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Normal));
        _portraits[skill.Card->Id] = portrait ? *portrait : nullptr;
        Show(skill);
        co_await WarmUpAsync({GetNode()}, WithInactive);
    }
}

void SkillWindow::Open(const LiveSkillModel& skill)
{
    Show(skill);
    SetTimeLeft(1);
    _animation->Stop();
    _animation->Play("Skill_Window");
}

void SkillWindow::Show(const LiveSkillModel& skill)
{
    _portrait->SetTexture(_portraits[skill.Card->Id]);
    _invokeText->SetText(skill.InvokeText);
    _nameText->SetText(skill.NameAndLevel);
    _descriptionText->SetText(InPairs(skill.Parameter.Description));
}

void SkillWindow::SetTimeLeft(float share)
{
    constexpr float GaugeMaxWidth = 462;
    _gauge->SetWidth(GaugeMaxWidth * share);
}

void SkillWindow::Close()
{
    _animation->Play("Skill_Close");
}
