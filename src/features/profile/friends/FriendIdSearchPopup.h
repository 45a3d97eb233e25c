#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

// Finds a player by the id that their profile shows.
class FriendIdSearchPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Found = std::function<Task<>(std::int64_t userId)>;

    // Completes when the popup has opened. The search goes on after the popup has closed, and calls `onSearchTask` if
    // it finds a player.
    Task<> ShowAsync(Found onSearchTask);

private:
    Wired<InputField> _id{this, "_id"};
};
