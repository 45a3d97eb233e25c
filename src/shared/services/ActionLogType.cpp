#include "shared/services/ActionLogType.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(ActionLogType)
{
    using enum ActionLogType;
    static const EnumTable table{
        {Information, "Information"},           {HomeBanner, "HomeBanner"},
        {MapMoviePlay, "MapMoviePlay"},         {MapMoviePopup, "MapMoviePopup"},
        {MapMovieNavigate, "MapMovieNavigate"}, {TutorialActions, "TutorialActions"},
        {NormalMapEnter, "NormalMapEnter"},
    };
    return table;
}

} // namespace Shared::Services
