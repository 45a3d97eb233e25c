#pragma once

struct CharacterMaster;

// Holds the character that the character screens show. All screens of one visit share one context. So after a change of
// character, the player also sees the new character on the screens to which they go back.
class CharacterSceneContext {
public:
    explicit CharacterSceneContext(const CharacterMaster* character) : _character(character) {}

    const CharacterMaster* Character() const { return _character; }
    // Changes the character, and reopens the current screen, so that it shows the new character. If another screen is
    // being opened at the moment, no screen is reopened.
    void UpdateCharacter(const CharacterMaster* newCharacter);

    int AlbumTab = 0; // the album's selected tab, restored when the player comes back to the album

private:
    const CharacterMaster* _character;
};
