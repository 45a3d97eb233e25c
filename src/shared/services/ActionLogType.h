#pragma once

#include "core/Enum.h"

namespace Shared::Services {

// The kinds of entries in the server's log of what players do.
enum class ActionLogType {
    Information,
    HomeBanner,
    MapMoviePlay,
    MapMoviePopup,
    MapMovieNavigate,
    TutorialActions,
    NormalMapEnter,
};
const EnumTable& DescribeEnum(ActionLogType);

} // namespace Shared::Services

namespace Shared::Objects::ActionLogTypeExtensions {

// Adds an entry to the server's log without waiting for the reply. Ignores failures. Only the client has this function.
void Send(Services::ActionLogType type, std::int64_t id);

} // namespace Shared::Objects::ActionLogTypeExtensions
