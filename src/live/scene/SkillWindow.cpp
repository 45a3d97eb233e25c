#include "live/scene/SkillWindow.h"

#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(SkillWindow);

// Distributes the effects over the two lines of the window, so that no effect is broken across lines. The rarest cards
// have four effects.
static std::string InTwoLines(const std::string& description)
{
    const std::vector<std::string> effects = Split(description, '\n');
    const std::size_t half = (effects.size() + 1) / 2;
    std::string text = effects.front();
    for (std::size_t index = 1; index < effects.size(); ++index)
        text += (index == half ? "\n" : "　") + effects[index];
    return text;
}

Task<> SkillWindow::PrepareAsync(std::vector<LiveSkillModel> skills)
{
    std::vector<Task<>> portraits;
    for (const LiveSkillModel& skill : skills)
        portraits.push_back(LoadPortraitAsync(skill.Card));
    co_await WhenAll(std::move(portraits));
    for (const LiveSkillModel& skill : skills) {
        Show(skill);
        co_await WarmUpAsync({GetNode()}, WithInactive);
    }
}

Task<> SkillWindow::LoadPortraitAsync(std::shared_ptr<Shared::Objects::Card> card)
{
    const auto portrait = co_await Outcome(card->LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Normal));
    _portraits[card->Id] = portrait ? *portrait : nullptr;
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
    _descriptionText->SetText(InTwoLines(skill.Parameter.Description));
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
