#include "app/links/LinkTargets.h"
#include "features/shop/DiamondShopPresenter.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupRoot.h"
#include "shared/consts/Consts.h"

namespace {

// The link scene:DiamondShop[,PURCHASE_ITEM]. PURCHASE_ITEM is the id of a product. The shop opens on the tab that
// sells it.
const SceneLink diamondShopLink("DiamondShop", [](const LinkItems& items) {
    return SceneLink::With<DiamondShopPresenter>([id = items.Number(1)](auto shop) {
        if (id)
            shop->SelectTab(*id);
        return Task<>();
    });
});

Task<> OfferLivePass(Ref<DiamondShopPresenter> shop)
{
    PopupRoot::DestroyAllPopups();
    shop->SelectTab(Shared::Consts::PurchaseConsts::LivePassId);
    return {};
}

const HookUp livePassShop(QZVPopupContentBase::OpenLivePassShopAsync,
                          [] { return SceneManager::LoadSceneAsync<DiamondShopPresenter>(OfferLivePass); });

} // namespace
