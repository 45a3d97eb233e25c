#include "framework/appbase/AndroidBackKey.h"

#include "engine/input/Input.h"
#include "engine/services/Toast.h"
#include "engine/widgets/Button.h"
#include "framework/input/InputBlockController.h"
#include "shared/helpers/CommonTexts.h"

namespace {

struct Command {
    std::function<bool()> callback;
    std::function<bool()> isDead;
    Ref<Button> button;
};

std::vector<Command>& Commands()
{
    static auto* commands = new std::vector<Command>;
    return *commands;
}

// Returns the newest handler that is still in use. It is a copy, because the handler's callback may register other
// handlers while it runs.
Command Newest()
{
    const std::vector<Command>& commands = Commands();
    const auto newest = std::find_if(commands.rbegin(), commands.rend(), [](const Command& c) { return !c.isDead(); });
    return newest == commands.rend() ? Command() : *newest;
}

std::function<bool()> PressOf(Ref<Button> button)
{
    return [button] {
        if (!button->IsInteractable() || !button->GetNode()->IsActiveInTree())
            return false;
        button->OnClick.Invoke();
        return true;
    };
}

} // namespace

REGISTER_COMPONENT(AndroidBackKey);

void AndroidBackKey::RegisterCallback(std::function<bool()> callback, std::function<bool()> removeFunc)
{
    std::erase_if(Commands(), [](const Command& command) { return command.isDead(); });
    Commands().push_back({std::move(callback), std::move(removeFunc), nullptr});
}

void AndroidBackKey::RegisterClickCallback(Ref<Button> button)
{
    RegisterCallback(PressOf(button), [button] { return !button; });
    Commands().back().button = button;
}

void AndroidBackKey::RegisterClickCallback(Ref<Button> button, Ref<Node> panel)
{
    RegisterCallback(PressOf(button), [button, panel] { return !button || !panel || !panel->IsActive(); });
    Commands().back().button = button;
}

Ref<Button> AndroidBackKey::PressedButton()
{
    return Newest().button;
}

void AndroidBackKey::Update()
{
    if (!Input::KeyPressed(Key::Escape) || InputBlockController::IsBlocking())
        return;
    const std::function<bool()> callback = Newest().callback;
    if (!callback || !callback())
        Toast::Get().Show(GetText(CommonTextType::AndroidToast));
}
