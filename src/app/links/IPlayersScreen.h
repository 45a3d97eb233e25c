#pragma once

// A screen that shows what belongs to a player: under one name one's own or another's. A link to it leads to one's own.
class IPlayersScreen {
public:
    virtual bool IsOwn() const = 0;

protected:
    ~IPlayersScreen() = default;
};
