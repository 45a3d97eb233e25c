#pragma once

#include "framework/scene/SceneManager.h"
#include "net/testing/LoggedInTest.h"

// The fixture for the tests of a screen. The tests do what a player does, and read what a player sees:
//
//     Open("StockList");
//     Press("回復");
//     EXPECT_THAT(TextsOf("list"), ElementsAre("x3", "乾電池"));
class ScreenTest : public LoggedInTest {
protected:
    using LoggedInTest::LoggedInTest;

    // Opens a screen with the parameters that its debug starter makes up. All functions that open a screen return when
    // it accepts input.
    static void Open(std::string_view sceneName);
    // Opens a screen as the game does. The back key then leads to the screen that was open before, or to the home
    // screen if there was none.
    template <class T> static Ref<T> Open(Orvel::Scene::InitializerOf<T> initializer = {})
    {
        OpenHomeUnlessAnyIsOpen();
        Await(SceneManager::LoadSceneAsync<T>(std::move(initializer)));
        Settle();
        return Current<T>();
    }

    static void AwaitScreen(std::string_view sceneName, float timeLimit = DefaultTimeLimit);
    template <class T> static Ref<T> Current() { return SceneManager::CurrentScene().As<T>(); }

    // Lets the time pass, so that animations can end. Then waits until no popup is being built, opened or closed.
    static void Rest(float seconds = 0.5f)
    {
        StepSeconds(seconds);
        Settle();
    }

    // Presses the back key, and waits for the screen to which it must lead.
    static void GoBackTo(std::string_view sceneName);
    // Opens another screen and goes back. This creates a new presenter for the tested screen, and runs its initializer
    // again.
    static void LeaveAndComeBack();

    // Like Await(), for a task that waits for a message from a room. The message takes real time to arrive, however
    // fast the test steps its clock, so the time limit is in real time as well.
    static void AwaitRoom(Task<> task);

    // Fails unless the server holds the stocks, cards, levels, stamina and results that the client shows.
    static void ExpectServerAgrees();

    // A price on the screen. It is the last number in the texts of the widget `Tag`.
    struct Price {
        int StockId;
        Target Tag;
    };
    // Runs `pay`, which buys something. Fails unless the player has paid exactly these prices, and nothing else. Call
    // it while the prices are shown, before the first press that costs something.
    //
    //     ExpectToPay({{Shell, Named("price")}}, [] {
    //         PressAll({"交換", "OK"});
    //         Acknowledge("交換完成", "關閉");
    //     });
    static void ExpectToPay(const std::vector<Price>& prices, const std::function<void()>& pay);

private:
    static void OpenHomeUnlessAnyIsOpen();
};
