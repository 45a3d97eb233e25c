#pragma once

#include "features/cards/ISingleCardPresenter.h"
#include "net/testing/ScreenTest.h"

class CardIcon;

class CardScreenTest : public ScreenTest {
protected:
    using ScreenTest::ScreenTest;

    // Card ids: the four cards that a new player has, a second card of the character Loko, and a card of another
    // character.
    static constexpr int Loko = 114001, Amo = 122001, Xiaoman = 131001, Zheng = 143001;
    static constexpr int LokoAgain = 117001, Wu = 213001;

    // Gives the player a reward, for example Give("Stock 101 5").
    void Give(std::string_view reward) { ChangePlayer(fmt::format("give 1 {}", reward)); }

    // Opens a screen about this card, coming from the home screen.
    template <class Presenter> static void OpenOn(int cardId)
    {
        Open("Home");
        Await(ISingleCardPresenter::LoadAsync<Presenter>(cardId));
        Settle();
    }

    // Returns the card's icon in the list that is shown; null when the list does not have the card.
    static Ref<CardIcon> Listed(int cardId);
    static void TapListed(int cardId);
    static void TapNamed(std::string_view name);
    static bool IsEnabled(std::string_view text);
};
