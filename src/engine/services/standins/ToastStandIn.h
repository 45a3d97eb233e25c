#pragma once

#include "engine/base/Ref.h"
#include "engine/services/Toast.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

class ToastPanel;

// Shows the text near the lower edge of the screen, for two to five seconds depending on its length.
class ToastStandIn : public Toast, public StandIn<ToastStandIn> {
public:
    void Show(std::string_view text) override;

private:
    Ref<ToastPanel> _panel;
};

} // namespace Engine
