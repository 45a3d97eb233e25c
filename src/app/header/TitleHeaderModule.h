#pragma once

#include "framework/appbase/FadeModuleBase.h"

// The strip at the top left of the standard screens, beside the back button.
class TitleHeaderModule : public FadeModuleBase {};
