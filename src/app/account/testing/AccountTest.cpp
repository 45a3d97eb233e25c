#include "app/account/testing/AccountTest.h"

#include "app/links/CustomHrefCommand.h"
#include "app/login/LoginSaveData.h"
#include "app/start/GlobalInitializer.h"
#include "assets/downloads/RevisionManager.h"
#include "core/Strings.h"
#include "engine/app/Application.h"
#include "engine/input/Picking.h"
#include "engine/net/WebRequest.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"

#include <regex>

namespace {

std::string FirstMatch(const std::string& text, const std::string& pattern)
{
    std::smatch match;
    if (!std::regex_search(text, match, std::regex(pattern)))
        throw std::runtime_error(fmt::format("There is no {} in {}", pattern, text));
    return match[1];
}

} // namespace

AccountSteps::AccountSteps()
{
    GlobalInitializer::Initialize();
    AddressOpenerStandIn::Instance().OnOpened.Add(
        Owner::Program(), [this](const std::string& address) { _openedAddresses.push_back(address); });
}

void AccountSteps::OpenPopup(const std::string& name)
{
    CustomHrefCommand::Execute("popup:" + name);
    Settle();
}

void AccountSteps::WaitFor(std::string_view text)
{
    StepUntil([text] { return Shows(text); });
    Settle();
}

void AccountSteps::PressAfter(std::string_view text, std::string_view button)
{
    WaitFor(text);
    Press(button);
    Settle();
}

void AccountSteps::FillIn(std::string_view fieldName, std::string text)
{
    StepUntil([fieldName] { return Named(fieldName) && CanReach(Named(fieldName)); });
    Settle();
    Fill(Named(fieldName), std::move(text));
}

bool AccountSteps::CanPress(std::string_view text)
{
    return HandlerFrom<Button>(Labelled(text))->IsInteractable();
}

std::string AccountSteps::IssueCode()
{
    FillIn("password", Password);
    Press("決定");
    WaitFor("引繼碼發行完成");
    return Named("code")->Get<Label>()->Text();
}

void AccountSteps::EnterCode(const std::string& code, const std::string& password)
{
    Press("資料繼承");
    FillIn("code", code);
    FillIn("password", password);
    Press("決定");
}

void AccountSteps::OpenBrowser()
{
    PressAfter("帳號進行認證嗎", "OK");
    WaitFor("帳號進行連動");
}

std::string AccountSteps::ChooseOnPage(const std::string& choice) const
{
    const auto fetch = [](std::string address) { return std::string(AsText(Await(SendAsync({address})).Body)); };
    const std::string& address = _openedAddresses.at(_openedAddresses.size() - 1);
    const std::string target = FirstMatch(fetch(address), "href=\"([^\"]*as=" + choice + ")\"");
    return FirstMatch(fetch(FirstMatch(address, "(https://[^/]*)") + ReplaceAll(target, "&amp;", "&")),
                      "href=\"([^\"]*)\"");
}

void AccountSteps::SignInAs(const std::string& choice)
{
    OpenBrowser();
    Application::ReportLink(ChooseOnPage(choice));
}

AccountTest::AccountTest()
{
    Await(ApiClient::InitializeAsync());
}

void AccountTest::LogInAsNew(const std::string& name)
{
    LoginSaveData::Delete();
    LoginSaveData::Load();
    Await(LoginSaveData::LoginAsync());
    // Only the tables are downloaded now. Any other file is downloaded when a test needs it.
    RevisionManager::Instance()->UpdateFilter([](const std::string& path) { return path.starts_with("Master/"); });
    Await(ApiClient::Create<Shared::Services::IUserService>().EditNicknameAsync(name));
}
