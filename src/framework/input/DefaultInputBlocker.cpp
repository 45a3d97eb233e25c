#include "framework/input/DefaultInputBlocker.h"

#include "engine/graphics/Image.h"
#include "engine/widgets/KeyFocus.h"
#include "framework/input/InputBlockController.h"

namespace Orvel::Input {

REGISTER_COMPONENT(DefaultInputBlocker);

void DefaultInputBlocker::OnWake()
{
    _image->SetCatchesTouches(InputBlockController::IsBlocking());
    InputBlockController::OnBlock().Subscribe(this, [this] { _image->SetCatchesTouches(true); });
    InputBlockController::OnRelease().Subscribe(this, [this] {
        _image->SetCatchesTouches(false);
        KeyFocus::IgnorePressesBriefly();
    });
}

} // namespace Orvel::Input
