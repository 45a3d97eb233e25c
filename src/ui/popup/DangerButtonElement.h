#pragma once

#include "framework/popup/elements/ButtonElement.h"

// The button at the bottom of a popup that quits, gives up or overwrites.
class DangerButtonElement : public Orvel::Popup::ButtonElement {};
