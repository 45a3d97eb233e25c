#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "features/profile/friends/FriendButtonExecutor.h"

// The buttons beside another player, such as the one that sends a friend request. This class only reports which button
// is pressed. The subscriber does what the button says, and then calls UpdateButton().
class FriendButtonBase : public Component {
public:
    using ButtonType = FriendButtonExecutor::ButtonType;

    struct Press {
        std::int64_t UserId = 0;
        std::string Name;
        ButtonType Type{};
        Shared::Objects::FriendStatus Status{}; // the status that was last passed to UpdateButton()
    };

    void UpdateButton(const Shared::Objects::UserProfile& other, Shared::Objects::FriendStatus status);
    const Stream<Press>& OnPressed() const { return _onPressed; }

protected:
    void OnWake() override;

private:
    Wired<Button[]> _buttons{this, "_buttons"}; // indexed by ButtonType
    std::int64_t _userId = 0;
    std::string _name;
    Shared::Objects::FriendStatus _status{};
    Subject<Press> _onPressed;
};
