#pragma once

#include <vector>

struct CardMaster;
struct CharacterMaster;

// The state of a costume in the grid. `Locked` means that the player does not own the card of this costume. Each cell
// has one mark for each state, in the order of this enum.
enum class CharacterClothSelectStatus { Settable, Locked, CurrentSet, TryOn, LockedTryOn };

// One entry of the grid. Without a card, it stands for the default costume, see Wardrobe::ShownClothId().
struct CharacterClothSelectData {
    const CardMaster* Card = nullptr;
    CharacterClothSelectStatus Status{};
};

// The costumes of one character: the one that they wear (WornClothId) and the one that they try on (TriedClothId). A
// costume is identified by the id of its card; 0 stands for the default costume.
class Wardrobe {
public:
    using Status = CharacterClothSelectStatus;

    explicit Wardrobe(const CharacterMaster* character);

    int TriedClothId() const { return _currentClothId; }
    int WornClothId() const { return _initCharaClothId; }
    // The id of the costume in which the character is shown; never 0. This is TriedClothId() or, if that is 0, the
    // costume of the character's card among the main members of the main deck. If there is no such card, it is the
    // costume of the card that Members::CardOf() returns.
    int ShownClothId() const;

    // Sets TriedClothId(). Returns false if the character is trying on this costume already.
    bool TryOn(int cardId);
    // Call it when the server has accepted the costume that is being tried on. WornClothId() then returns this costume.
    void Confirm();

    bool IsCurrentOwned() const;
    bool CanConfirm() const { return _initCharaClothId != _currentClothId && IsCurrentOwned(); }

    Status GetClothStatus(const CardMaster* card) const;
    // Returns the entries of the grid. The first two are both the default costume. They keep two places of the grid
    // free, which the default costume's own, larger button covers.
    std::vector<CharacterClothSelectData> Entries(bool withUnowned) const;

private:
    const CharacterMaster* _character;
    const CardMaster* _card;
    int _initCharaClothId = 0;
    int _currentClothId = 0;
};
