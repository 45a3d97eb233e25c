#include "server/system/CorrectedBeginning.h"

namespace Server {

Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted)
{
    if (noted <= now) {
        doubted = {};
        return noted;
    }
    if (doubted == Date() || now < doubted)
        doubted = now;
    const Date since = doubted;
    if (now - since >= trial)
        noted = std::exchange(doubted, {});
    return since;
}

} // namespace Server
