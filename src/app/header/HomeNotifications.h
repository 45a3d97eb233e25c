#pragma once

#include "core/OrderedMap.h"

#include <memory>

namespace Shared::Services {
enum class HomeNotificationType;
}

// The numbers on the badges, indexed by type. The status header and the menu button share one object, so each sees
// changes made by the other. Null is the same as empty.
using HomeNotifications = std::shared_ptr<OrderedMap<Shared::Services::HomeNotificationType, int>>;

// Returns 0 if there is no number of this type.
int CountOf(const HomeNotifications& notifications, Shared::Services::HomeNotificationType type);
