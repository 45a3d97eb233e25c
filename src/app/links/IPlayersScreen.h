#pragma once

// A screen that shows something of one player, such as a profile or a club. The same screen shows the player's own and
// those of others. A link to the screen opens the player's own.
class IPlayersScreen {
public:
    virtual bool IsOwn() const = 0;

protected:
    ~IPlayersScreen() = default;
};
