#pragma once

#include <vector>

struct CardMaster;
struct CharacterMaster;

// How a costume stands to what the character wears. The cells have a mark for each, by its number.
enum class CharacterClothSelectStatus { Settable, Locked, CurrentSet, TryOn, LockedTryOn };

// One entry of the grid. Without a card it is the default: the costume of whichever card is in use.
struct CharacterClothSelectData {
    const CardMaster* Card = nullptr;
    CharacterClothSelectStatus Status{};
};

// The costumes of one character: which one they wear, and which one they try on. 0 stands for the default.
class Wardrobe {
public:
    using Status = CharacterClothSelectStatus;

    explicit Wardrobe(const CharacterMaster* character);

    int CurrentClothId() const { return _currentClothId; }
    int InitClothId() const { return _initCharaClothId; }
    // What the model is to wear: for the default, the costume of the card that the character is in use with.
    int ShownClothId() const;

    // False when that one is shown already.
    bool TryOn(int cardId);
    // The server has taken the one on trial.
    void Confirm();

    bool IsCurrentOwned() const;
    bool CanConfirm() const { return _initCharaClothId != _currentClothId && IsCurrentOwned(); }

    Status GetClothStatus(const CardMaster* card) const;
    // The default comes first, and twice: its own button covers two places of the grid.
    std::vector<CharacterClothSelectData> Entries(bool withUnowned) const;

private:
    const CharacterMaster* _character;
    const CardMaster* _card;
    int _initCharaClothId = 0;
    int _currentClothId = 0;
};
