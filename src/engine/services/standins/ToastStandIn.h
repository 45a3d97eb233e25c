#pragma once

#include "engine/services/Toast.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

class ToastStandIn : public Toast, public StandIn<ToastStandIn> {
public:
    void Show(std::string_view text) override;
};

} // namespace Engine
