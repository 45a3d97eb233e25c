#include "framework/appbase/InputGuards.h"

#include "engine/layout/Layouts.h"
#include "framework/appbase/AndroidBackKey.h"

void StartInputGuards()
{
    static Ref<Node> guards;
    if (guards)
        return;
    guards = Instantiate(Layouts::Load("DefaultInputBlocker"));
    guards->Add<AndroidBackKey>();
}
