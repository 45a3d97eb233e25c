#include "framework/adv/message/ADVViewTitleWindow.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewTitleWindow);

Task<> ADVViewTitleWindow::ShowAsync(std::string text)
{
    SetActive(true);
    _titleText->SetText(text);
    co_await _animation->PlayToEnd();
    SetActive(false);
}

} // namespace Orvel::ADV
