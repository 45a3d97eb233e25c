#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"

// Uses the popups around an account as a player does, and plays the browser for them. It has no server of its own.
class AccountSteps : public PopupTest {
protected:
    static constexpr const char* Password = "Downstairs99";

    AccountSteps();

    // Both wait until the popup has opened.
    static void OpenPopup(const std::string& name);
    static void WaitFor(std::string_view text);

    static void PressAfter(std::string_view text, std::string_view button);
    static void FillIn(std::string_view fieldName, std::string text);
    static bool CanPress(std::string_view text);

    // From the issue-transfer popup to the code that it shows.
    static std::string IssueCode();
    // From the title's menu to the press that sends them.
    static void EnterCode(const std::string& code, const std::string& password);

    // Agrees to open the browser, and waits until it is.
    void OpenBrowser();
    // Chooses "A", "B" or "nobody" on the page that was opened last. Gives the link that leads back to the game.
    std::string ChooseOnPage(const std::string& choice) const;
    void SignInAs(const std::string& choice);

    std::vector<std::string> _openedAddresses;
};

// The same on a started game with a server, not yet logged in.
class AccountTest : public AccountSteps {
protected:
    AccountTest();

    // Makes an account of that name and is logged in to it. A former one stays on the server.
    static void LogInAsNew(const std::string& name);

    TestServer _server;
};
