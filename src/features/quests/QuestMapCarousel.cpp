#include "features/quests/QuestMapCarousel.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(QuestMapCarouselCell, LoopCellBase);
REGISTER_COMPONENT(QuestMapCarousel, LoopListBase);

void QuestMapCarouselCell::UpdateContent(const QuestMapData& data)
{
    ShowTexture(data.Master->GetLogoTextureAsync(), _banner);
    const std::string remain = DateTimeHelper::GetRemainString(data.Master->EndDate);
    _remainPanel->SetActive(remain != GetText(CommonTextType::None));
    _remainText->SetText(remain);
    _newPanel->SetActive(data.IsNew());
}
