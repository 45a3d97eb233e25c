#include "master/ITermMaster.h"

#include "shared/helpers/DateTimeHelper.h"

bool ITermMasterExtensions::IsValidTerm(Date start, Date end, std::optional<Date> time)
{
    const Date asked = time ? *time : DateTimeHelper::Now();
    return start <= asked && asked <= end;
}
