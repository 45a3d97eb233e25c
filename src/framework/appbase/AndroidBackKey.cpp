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
};

std::vector<Command>& Commands()
{
    static auto* commands = new std::vector<Command>;
    return *commands;
}

// A copy, since a callback may register others.
std::function<bool()> NewestCallback()
{
    const std::vector<Command>& commands = Commands();
    const auto newest = std::find_if(commands.rbegin(), commands.rend(), [](const Command& c) { return !c.isDead(); });
    return newest == commands.rend() ? nullptr : newest->callback;
}

} // namespace

REGISTER_COMPONENT(AndroidBackKey);

void AndroidBackKey::RegisterCallback(std::function<bool()> callback, std::function<bool()> removeFunc)
{
    std::erase_if(Commands(), [](const Command& command) { return command.isDead(); });
    Commands().push_back({std::move(callback), std::move(removeFunc)});
}

void AndroidBackKey::RegisterClickCallback(Ref<Button> button)
{
    const auto press = [button] {
        if (!button->IsInteractable() || !button->GetNode()->IsActiveInTree())
            return false;
        button->OnClick.Invoke();
        return true;
    };
    RegisterCallback(press, [button] { return !button; });
}

void AndroidBackKey::Update()
{
    if (!Input::KeyPressed(Key::Escape) || InputBlockController::IsBlocking())
        return;
    const std::function<bool()> callback = NewestCallback();
    if (!callback || !callback())
        Toast::Get().Show(GetText(CommonTextType::AndroidToast));
}
