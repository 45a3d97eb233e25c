#pragma once

#include "core/Date.h"

#include <string>

// How dates and periods are written on screens.
namespace DateTexts {

std::string Short(Date date);     // 12/27 20:59
std::string Until(Date end);      // 12/27 20:59 為止
std::string ValidUntil(Date end); // 有效期限　12/27 20:59 為止
// For example "舉辦時間 12/20 15:00〜12/27 21:00". Rounds both dates to the nearest second first, so an end at
// 20:59:59.6 is shown as 21:00.
std::string Period(Date start, Date end);

} // namespace DateTexts
