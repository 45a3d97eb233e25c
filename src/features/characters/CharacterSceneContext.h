#pragma once

struct CharacterMaster;

// Whom the character screens are about. All screens of one visit hold the same one, also on the way back.
class CharacterSceneContext {
public:
    explicit CharacterSceneContext(const CharacterMaster* character) : _character(character) {}

    const CharacterMaster* Character() const { return _character; }
    // Opens the current screen anew.
    void UpdateCharacter(const CharacterMaster* newCharacter);

    int AlbumTab = 0; // that is open, for the way back to the album

private:
    const CharacterMaster* _character;
};
