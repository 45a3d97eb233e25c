#pragma once

#include "features/cards/ISingleCardPresenter.h"
#include "net/testing/ScreenTest.h"

class CardIcon;

// For the tests of the screens about cards.
class CardScreenTest : public ScreenTest {
protected:
    using ScreenTest::ScreenTest;

    // A new player's four, one more of the first character, and one of another.
    static constexpr int Loko = 114001, Amo = 122001, Xiaoman = 131001, Zheng = 143001;
    static constexpr int LokoAgain = 117001, Wu = 213001;

    // Such as Give("Stock 101 5").
    void Give(std::string_view reward) { ChangePlayer(fmt::format("give 1 {}", reward)); }

    // From home.
    template <class Presenter> static void OpenOn(int cardId)
    {
        Open("Home");
        Await(ISingleCardPresenter::LoadAsync<Presenter>(cardId));
        Settle();
    }

    // In the list that is shown; null when it has no such card.
    static Ref<CardIcon> Listed(int cardId);
    static void TapListed(int cardId);
    static void TapNamed(std::string_view name);
    // Of the button with that text.
    static bool IsEnabled(std::string_view text);
};
