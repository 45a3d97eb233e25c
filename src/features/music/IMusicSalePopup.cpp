#include "features/music/IMusicSalePopup.h"

REGISTER_COMPONENT(IMusicSalePopup);

Type IMusicSalePopup::ContentType()
{
    for (const Type type : Type::All()) {
        if (type.CanCreate() && type.DerivesFrom<IMusicSalePopup>())
            return type;
    }
    return {};
}
