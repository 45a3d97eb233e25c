#pragma once

// A screen that shows a profile or club, either the user's own or that of another player. A LinkButton to such a screen
// always leads to the user's own. IsOwn() tells the button whether that is already open.
class IPlayersScreen {
public:
    virtual bool IsOwn() const = 0;

protected:
    ~IPlayersScreen() = default;
};
