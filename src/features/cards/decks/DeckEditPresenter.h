#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Deck.h"

class CardIcon;
class DeckSelector;
class InputField;
class Swapper;

// The screen on which the player fills and names their decks, and chooses the main one. Every change is saved at once.
class DeckEditPresenter : public StandardSceneBase {
public:
    // Outlives the screen, so that the player comes back to the deck that they were editing.
    struct Context {
        Context();

        const Shared::Objects::Deck& CurrentDeck() const;

        int CurrentDeckId;
    };

    using StandardSceneBase::InitializeAsync;

    // Opens the screen with the main deck.
    static void Load();

    Task<> InitializeAsync(std::shared_ptr<Context> context);

private:
    void InitializeSelector();
    void ShowCurrentDeck();
    Task<> SaveAsync(std::function<void(Shared::Objects::Deck&)> converter);

    Task<> TapSlotAsync(Ref<CardIcon> icon, int slot);
    Task<> RecommendAsync();
    Task<> ResetAsync();
    Task<> SetMainAsync();

    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _setMainButton{this, "_setMainButton"};
    Wired<DeckSelector> _deckSelector{this, "_deckSelector"};
    Wired<InputField> _nameInput{this, "_nameInput"};
    Wired<Swapper> _swapper{this, "_swapper"};
    std::shared_ptr<Context> _context;
};
