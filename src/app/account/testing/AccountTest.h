#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"

// Uses the account popups as a player does, and signs in on the pages that the game opens in the browser. Starts no
// server.
class AccountSteps : public PopupTest {
protected:
    static constexpr const char* Password = "Downstairs99";

    AccountSteps();

    // OpenPopup and WaitFor return once the game takes input again, so the popup has finished opening.
    static void OpenPopup(const std::string& name);
    static void WaitFor(std::string_view text);

    static void PressAfter(std::string_view text, std::string_view button);
    static void FillIn(std::string_view fieldName, std::string text);
    static bool CanPress(std::string_view text);

    // Fills in the open issue-transfer popup, and returns the code that it then shows.
    static std::string IssueCode();
    // Starts in the title menu. Opens the transfer popup, fills in code and password, and sends them.
    static void EnterCode(const std::string& code, const std::string& password);

    // Agrees to open the browser, and waits until the sign-in page is open.
    void OpenBrowser();
    // Chooses "A", "B" or "nobody" on the sign-in page that was opened last. Returns the link that leads back to the
    // game.
    std::string ChooseOnPage(const std::string& choice) const;
    void SignInAs(const std::string& choice);

    std::vector<std::string> _openedAddresses;
};

// AccountSteps with a server of its own, to which the game is connected. Nobody is logged in yet.
class AccountTest : public AccountSteps {
protected:
    AccountTest();

    // Creates an account with this name and logs in to it. The account that was used before stays on the server.
    static void LogInAsNew(const std::string& name);

    TestServer _server;
};
