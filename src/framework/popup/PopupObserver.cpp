#include "framework/popup/PopupObserver.h"

namespace Orvel::Popup {

PopupObserver& PopupObserver::Instance()
{
    static PopupObserver instance;
    return instance;
}

} // namespace Orvel::Popup
