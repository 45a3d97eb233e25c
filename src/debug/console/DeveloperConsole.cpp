#include "debug/console/DeveloperConsole.h"

#include "app/links/CustomHrefCommand.h"
#include "app/notifications/RemoteNotificationManager.h"
#include "core/Strings.h"
#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/services/standins/PushMessagesStandIn.h"
#include "framework/scene/DebugServer.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(DeveloperConsole);

namespace {

constexpr const char* Usage = "scene:Home, popup:HelpPopup, info:1 or r2vx://open?p=CODE  →  opens this link\n"
                              "push TITLE TEXT  →  simulates a push message\n"
                              "clock MINUTES  →  moves the game's clock forward, until the server's next reply\n"
                              "server COMMAND  →  runs a command of the server's console; \"server help\" lists them\n"
                              "reload  →  loads the player's data from the server again";

std::pair<std::string, std::string> CutWord(std::string_view text)
{
    const std::size_t blank = std::min(text.find(' '), text.size());
    return {std::string(text.substr(0, blank)), std::string(Trim(text.substr(blank)))};
}

std::string MoveClock(std::string_view minutesText)
{
    const auto minutes = ParseInt(minutesText);
    if (!minutes)
        throw std::invalid_argument("clock needs a whole number of minutes");
    DateTimeHelper::SetServerTime(DateTimeHelper::Now().AddMinutes(*minutes));
    return DateTimeHelper::Now().ToString("yyyy-MM-dd HH:mm:ss");
}

} // namespace

void DeveloperConsole::OnWake()
{
    _answer->SetText(Usage);
    _field->OnSubmit.Add(this, [this](const std::string& line) { Submit(line); });
}

// F1 must be read before FrameStep::Input, in which the text field takes nearly all keys while it has the focus.
void DeveloperConsole::UpdateEarly()
{
    if (Input::KeyPressed(Key::F1))
        _panel->SetActive(!_panel->IsActive());
    // Enter takes the focus from the field. Give it back, so that the next command can be typed without a click.
    if (_panel->IsActive() && !_field->HasFocus())
        _field->Focus();
}

void DeveloperConsole::Submit(const std::string& line)
{
    try {
        _answer->SetText(Run(Trim(line)));
        _field->SetText("");
    } catch (const std::exception& error) {
        _answer->SetText(error.what());
    }
}

std::string DeveloperConsole::Run(std::string_view line)
{
    const auto [word, rest] = CutWord(line);
    if (word == "server")
        return DebugServer::Tell
                   ? DebugServer::Tell(rest)
                   : "This game has not started its own server. Use the console of the one that it is connected to.";
    if (word == "clock")
        return MoveClock(rest);

    if (word == "push") {
        const auto [title, body] = CutWord(rest);
        RemoteNotificationManager::Initialize();
        PushMessagesStandIn::Instance().Deliver(title, body);
    } else if (word == "reload") {
        Player::InitializeAsync().Forget();
    } else if (const auto link = CustomHrefCommand::Create(line); link.HrefType() != CustomHrefType::Internal) {
        if (!link.HasTarget())
            throw std::invalid_argument("There is no such screen or popup.");
        link.Execute();
    } else if (line.contains("://")) {
        Application::ReportLink(std::string(line));
    } else if (line.empty() || line == "help") {
        return Usage;
    } else {
        throw std::invalid_argument(fmt::format("There is no command \"{}\". These exist:\n{}", word, Usage));
    }
    // What the command has done can be seen on the screen behind the console, so the console is hidden.
    _panel->SetActive(false);
    return Usage;
}
