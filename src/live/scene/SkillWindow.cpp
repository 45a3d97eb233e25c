#include "live/scene/SkillWindow.h"

#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(SkillWindow);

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
    _descriptionText->SetText(ReplaceAll(skill.Parameter.Description, "\n", "　"));
}

void SkillWindow::SetTimeLeft(float share)
{
    constexpr float GaugeMaxWidth = 468;
    _gauge->SetWidth(GaugeMaxWidth * share);
}

void SkillWindow::Close()
{
    _animation->Play("Skill_Close");
}
