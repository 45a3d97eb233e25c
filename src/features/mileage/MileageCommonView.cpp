#include "features/mileage/MileageCommonView.h"

#include "features/mileage/MileageHelper.h"
#include "features/mileage/MileageRankIcon.h"
#include "features/mileage/MileageRewardView.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(MileageCommonView);

void MileageCommonView::Render(MileageRank rank, bool isPeriod)
{
    if (_icon)
        _icon->SetRank(rank);
    if (_period) {
        const Date date = MileageHelper::GetUpdateDay().AddSeconds(isPeriod ? -1 : 0);
        _period->SetText(DateTimeHelper::ToStringJP(date, "yyyy/MM/dd HH:mm") + " "
                         + GetText(isPeriod ? CommonTextType::To : CommonTextType::From));
    }
    if (_reward)
        _reward->Render(rank);
}
