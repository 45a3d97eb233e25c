#include "app/links/LinkTargets.h"
#include "features/shop/IPurchaseShop.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupRoot.h"
#include "shared/consts/Consts.h"

namespace {

// scene:DiamondShop[,PURCHASE_ITEM]
const SceneLink diamondShopLink("DiamondShop", [](const LinkItems& items) {
    return SceneLink::With<IPurchaseShop>([id = items.Number(1)](auto shop) {
        if (id)
            shop->SelectTab(*id);
        return Task<>();
    });
});

Task<> OfferLivePass(Ref<Orvel::Scene::IModule> shop)
{
    PopupRoot::DestroyAllPopups();
    shop.As<IPurchaseShop>()->SelectTab(Shared::Consts::PurchaseConsts::LivePassId);
    return {};
}

const HookUp livePassShop(QZVPopupContentBase::OpenLivePassShopAsync,
                          [] { return SceneManager::LoadSceneAsync("DiamondShop", OfferLivePass); });

} // namespace
