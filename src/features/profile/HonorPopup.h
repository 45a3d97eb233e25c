#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class HonorIcon;
struct HonorMaster;

// Shows an honour, and what it is given for.
class HonorPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(const HonorMaster* honor);

private:
    Wired<HonorIcon> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
};
