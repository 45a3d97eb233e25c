#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "features/profile/friends/FriendButtonExecutor.h"

// The buttons for what the player can do about another player. It only reports; its owner acts and updates it.
class FriendButtonBase : public Component {
public:
    using ButtonType = FriendButtonExecutor::ButtonType;

    struct Press {
        std::int64_t UserId = 0;
        std::string Name;
        ButtonType Type{};
        Shared::Objects::FriendStatus Status{}; // that was shown
    };

    void UpdateButton(const Shared::Objects::UserProfile& other, Shared::Objects::FriendStatus status);
    const Stream<Press>& OnPressed() const { return _onPressed; }

protected:
    void OnWake() override;

private:
    Wired<Button[]> _buttons{this, "_buttons"}; // by ButtonType
    std::int64_t _userId = 0;
    std::string _name;
    Shared::Objects::FriendStatus _status{};
    Subject<Press> _onPressed;
};
