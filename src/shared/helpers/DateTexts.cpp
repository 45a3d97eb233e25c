#include "shared/helpers/DateTexts.h"

#include "shared/extensions/DateTimeExtensions.h"
#include "shared/helpers/CommonTexts.h"

using Shared::Extensions::DateTimeExtensions::RoundMillisecond;

std::string DateTexts::Short(Date date)
{
    return date.ToString("MM/dd HH:mm");
}

std::string DateTexts::Until(Date end)
{
    return Format(CommonTextType::EndAt, Short(end));
}

std::string DateTexts::ValidUntil(Date end)
{
    return Format(CommonTextType::ExpireAt, Short(end));
}

std::string DateTexts::Period(Date start, Date end)
{
    return Format(CommonTextType::DateTimeFromXToY, Short(RoundMillisecond(start)), Short(RoundMillisecond(end)));
}
