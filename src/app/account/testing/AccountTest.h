#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"

// Uses the account popups as a player does, and signs in on the pages that the game opens in the browser. Does not
// start a server.
class AccountSteps : public PopupTest {
protected:
    static constexpr const char* Password = "Downstairs99";

    AccountSteps();

    // OpenPopup() and WaitFor() return when the game accepts input again.
    static void OpenPopup(const std::string& name);
    static void WaitFor(std::string_view text);

    static void PressAfter(std::string_view text, std::string_view button);
    static void FillIn(std::string_view fieldName, std::string text);
    static bool CanPress(std::string_view text);

    // Fills in the IssueTransferPopup, which must be open, and returns the new transfer code.
    static std::string IssueCode();
    // Opens the TransferPopup from the title menu, and sends this code and password.
    static void EnterCode(const std::string& code, const std::string& password);

    // Agrees to open the browser, and waits until the sign-in page is open.
    void OpenBrowser();
    // Chooses "A", "B" or "nobody" on the last sign-in page that was opened. Returns the link with which the page leads
    // back to the game.
    std::string ChooseOnPage(const std::string& choice) const;
    void SignInAs(const std::string& choice);

    std::vector<std::string> _openedAddresses;
};

// AccountSteps with its own server, to which the game is connected. No account is logged in yet.
class AccountTest : public AccountSteps {
protected:
    AccountTest();

    // Creates an account with this name and logs in with it. The account that was used before still exists on the
    // server.
    static void LogInAsNew(const std::string& name);

    TestServer _server;
};
