#include "app/header/TitleHeaderModule.h"

REGISTER_COMPONENT(TitleHeaderModule, FadeModuleBase);
