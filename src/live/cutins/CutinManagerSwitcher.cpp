#include "live/cutins/CutinManagerSwitcher.h"

REGISTER_COMPONENT(CutinManagerSwitcher);

void CutinManagerSwitcher::Prepare(bool isTower)
{
    _current = isTower ? _tower : _normal;
    (isTower ? _normal : _tower)->GetNode()->Destroy();
}
