#include "ui/tabs/ToggleExtensions.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/layout/Clone.h"
#include "engine/text/Label.h"
#include "engine/widgets/ToggleGroup.h"

namespace {

void Switch(Ref<Toggle> toggle, bool isOn, bool tell)
{
    if (toggle)
        tell ? toggle->Set(isOn) : toggle->SetSilently(isOn);
}

void Reset(const ToggleExtensions::Toggles& toggles, int index, bool tell)
{
    for (const Ref<Toggle>& toggle : toggles) {
        // A ToggleGroup refuses to switch off the only toggle that is on. So the whole group is switched off first.
        if (toggle && toggle->IsOn() && toggle->Group())
            toggle->Group()->SwitchAllOff(tell);
        Switch(toggle, false, tell);
    }
    Switch(At(toggles, index), true, tell);
}

} // namespace

Stream<int> ToggleExtensions::OnSelectChanged(const Toggles& toggles, bool addSe)
{
    Stream<int> selections;
    for (int index = 0; index < std::ssize(toggles); ++index) {
        if (toggles[index])
            selections =
                selections.Merge(toggles[index]->State().Where(std::identity()).Select([index] { return index; }));
    }
    if (addSe && !toggles.empty()) {
        const Ref<Toggle> first = toggles.front();
        selections.Skip(1).Subscribe(first.Get(), [first] {
            if (first->GetNode()->IsActiveInTree())
                SoundPlayer::SE().Play(OutgameSE::Select);
        });
    }
    return selections;
}

void ToggleExtensions::SetTabContent(const Toggles& toggles, std::vector<Ref<Node>> contents)
{
    OnSelectChanged(toggles).Subscribe(At(toggles, 0).Get(), [contents = std::move(contents)](int selected) {
        for (int index = 0; index < std::ssize(contents); ++index) {
            if (contents[index])
                contents[index]->SetActive(index == selected);
        }
    });
}

void ToggleExtensions::ResetToggles(const Toggles& toggles, int index)
{
    Reset(toggles, index, true);
}

void ToggleExtensions::ResetTogglesWithoutNotify(const Toggles& toggles, int index)
{
    Reset(toggles, index, false);
}

int ToggleExtensions::GetOnIndex(const Toggles& toggles)
{
    const auto on = std::ranges::find_if(toggles, [](const Ref<Toggle>& toggle) { return toggle && toggle->IsOn(); });
    return on == toggles.end() ? -1 : static_cast<int>(on - toggles.begin());
}

ToggleExtensions::Toggles ToggleExtensions::Clone(Ref<Toggle> baseToggle, const std::vector<std::string>& items,
                                                  int currentIndex)
{
    Reset({baseToggle}, -1, false);
    Toggles copies;
    for (const std::string& item : items) {
        copies.push_back(Engine::Clone(baseToggle));
        copies.back()->GetNode()->Find<Label>()->SetText(item);
    }
    Destroy(baseToggle);
    Switch(At(copies, currentIndex), true, true);
    return copies;
}
