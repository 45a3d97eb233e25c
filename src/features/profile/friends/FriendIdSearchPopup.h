#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

// Finds a player by the id that their profile shows.
class FriendIdSearchPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Found = std::function<Task<>(std::int64_t userId)>;

    // Done when it has opened. The search itself runs on after it has closed.
    Task<> ShowAsync(Found onSearchTask);

private:
    Wired<InputField> _id{this, "_id"};
};
