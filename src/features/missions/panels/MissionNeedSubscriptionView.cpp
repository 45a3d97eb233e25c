#include "features/missions/panels/MissionNeedSubscriptionView.h"

#include "app/links/CustomHrefCommand.h"
#include "core/Format.h"
#include "framework/ui/OnPress.h"
#include "master/missions/MissionMaster.h"

REGISTER_COMPONENT(MissionNeedSubscriptionView);

void MissionNeedSubscriptionView::SetData(const MissionGroupMaster* group)
{
    const auto shop = CustomHrefCommand::Create(Format("scene:DiamondShop,{0}", group->SubscriptionId));
    _purchaseButton->SetActive(shop.HasTarget());
    _press.End();
    _press = OnPress(this, _purchaseButton, [shop] { shop.Execute(); });
}
