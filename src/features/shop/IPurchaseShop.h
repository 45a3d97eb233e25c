#pragma once

// What others may ask of the screen "DiamondShop".
class IPurchaseShop {
public:
    // Goes to the first tab that holds the purchase item; does nothing when none does.
    virtual void SelectTab(int purchaseItemId) = 0;

protected:
    ~IPurchaseShop() = default;
};
