#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"

namespace Engine {
class Button;
}

// Lets the player choose the band whose introduction they want to watch as a movie.
class UnitMovieSelectPopup : public FullScreenPopupContentBase {
public:
    using FullScreenPopupContentBase::ShowAsync;

    Task<> ShowAsync();

private:
    Wired<Button[]> _buttons{this, "_buttons"}; // by unit id; the first is not used, because there is no unit 0
    Wired<Button> _closeButton{this, "_closeButton"};
};
