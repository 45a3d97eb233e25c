#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"

namespace Engine {
class Button;
}

// Offers the film that introduces each band.
class UnitMovieSelectPopup : public FullScreenPopupContentBase {
public:
    using FullScreenPopupContentBase::ShowAsync;

    Task<> ShowAsync();

private:
    Wired<Button[]> _buttons{this, "_buttons"}; // by unit; the first belongs to none
    Wired<Button> _closeButton{this, "_closeButton"};
};
