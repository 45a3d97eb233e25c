#pragma once

#include "framework/scene/SceneManager.h"
#include "net/testing/LoggedInTest.h"

// The fixture of a screen's tests. They do what a player does and read what a player sees:
//
//     Open("StockList");
//     Press("回復");
//     EXPECT_THAT(TextsOf("list"), ElementsAre("x3", "乾電池"));
class ScreenTest : public LoggedInTest {
protected:
    using LoggedInTest::LoggedInTest;

    // With the made-up parameters of its starter. All of these return when the screen takes input.
    static void Open(std::string_view sceneName);
    // As the game does, on top of the present screen or of home.
    template <class T> static Ref<T> Open(Orvel::Scene::InitializerOf<T> initializer = {})
    {
        OpenHomeUnlessAnyIsOpen();
        Await(SceneManager::LoadSceneAsync<T>(std::move(initializer)));
        Settle();
        return Current<T>();
    }

    static void AwaitScreen(std::string_view sceneName, float timeLimit = DefaultTimeLimit);
    template <class T> static Ref<T> Current() { return SceneManager::CurrentScene().As<T>(); }

    // Until what a press has set off is done, and until what moves stands still.
    static void Rest(float seconds = 0.5f)
    {
        StepSeconds(seconds);
        Settle();
    }

    // By the back key.
    static void GoBackTo(std::string_view sceneName);
    // Opens another screen and returns, which runs the initializer again on a new presenter.
    static void LeaveAndComeBack();

    // Await for what waits on a room's stream, for which the stepped frames do not wait.
    static void AwaitRoom(Task<> task);

    // Fails unless the server holds the stocks, cards, levels, stamina and results that the client shows.
    static void ExpectServerAgrees();

    // Does what costs something, from the last press that is free to the end, and fails unless the player has paid
    // exactly the prices on show, and nothing else. A price is the last number that the widget shows before that.
    //
    //     ExpectToPay({{Shell, Named("price")}}, [] {
    //         PressAll({"交換", "OK"});
    //         Acknowledge("交換完成", "關閉");
    //     });
    struct Price {
        int StockId;
        Target Tag;
    };
    static void ExpectToPay(const std::vector<Price>& prices, const std::function<void()>& pay);

private:
    static void OpenHomeUnlessAnyIsOpen();
};
