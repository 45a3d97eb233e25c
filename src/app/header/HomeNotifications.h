#pragma once

#include "core/OrderedMap.h"

#include <memory>

namespace Shared::Services {
enum class HomeNotificationType;
}

// The numbers for the badges of the home screen, the status header and the menu, such as the number of friend requests.
// The status header and the menu button share one map, so each sees the changes made by the other. A null pointer has
// the same meaning as an empty map.
using HomeNotifications = std::shared_ptr<OrderedMap<Shared::Services::HomeNotificationType, int>>;

// Returns 0 if the map has no count of this type.
int CountOf(const HomeNotifications& notifications, Shared::Services::HomeNotificationType type);
