#include "app/links/LinkTargets.h"
#include "features/shop/IPurchaseShop.h"

namespace {

// scene:DiamondShop[,PURCHASE_ITEM]
const SceneLink diamondShopLink("DiamondShop", [](const LinkItems& items) {
    return SceneLink::With<IPurchaseShop>([id = items.Number(1)](auto shop) {
        if (id)
            shop->SelectTab(*id);
        return Task<>();
    });
});

} // namespace
