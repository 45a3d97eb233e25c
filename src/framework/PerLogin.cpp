#include "framework/PerLogin.h"

namespace {
int endedLogins = 0;
}

void EndLogin()
{
    ++endedLogins;
}

int EndedLoginCount()
{
    return endedLogins;
}
