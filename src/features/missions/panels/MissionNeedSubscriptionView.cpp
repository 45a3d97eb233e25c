#include "features/missions/panels/MissionNeedSubscriptionView.h"

#include "app/links/CustomHrefCommand.h"
#include "core/Format.h"
#include "framework/ui/OnPress.h"
#include "master/missions/MissionMaster.h"
#include "shared/consts/Consts.h"

REGISTER_COMPONENT(MissionNeedSubscriptionView);

void MissionNeedSubscriptionView::SetData(const MissionGroupMaster* group)
{
    _reason->SetText(fmt::format("持有 {} 的期間，才能進行這些任務。",
                                 Shared::Consts::PurchaseConsts::PassName(group->SubscriptionId)));
    const auto shop = CustomHrefCommand::Create(Format("scene:DiamondShop,{0}", group->SubscriptionId));
    _purchaseButton->SetActive(shop.HasTarget());
    _press.End();
    _press = OnPress(this, _purchaseButton, [shop] { shop.Execute(); });
}
