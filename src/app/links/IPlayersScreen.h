#pragma once

// A screen about one player, such as a profile or a club. The same screen is used for the player's own profile and for
// those of other players. A link to this screen opens the player's own.
class IPlayersScreen {
public:
    virtual bool IsOwn() const = 0;

protected:
    ~IPlayersScreen() = default;
};
