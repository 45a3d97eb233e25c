#pragma once

// A screen about one player, such as a profile or a club. The same class is used for the player's own profile and for
// the profiles of others. A link to the screen opens the player's own profile or club.
class IPlayersScreen {
public:
    virtual bool IsOwn() const = 0;

protected:
    ~IPlayersScreen() = default;
};
