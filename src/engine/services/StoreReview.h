#pragma once

namespace Engine {

// Asks the store to let the player rate the game. Whether it does so is the store's affair.
class StoreReview {
public:
    static StoreReview& Get();
    virtual ~StoreReview() = default;

    virtual void Request() = 0;
};

} // namespace Engine
