#pragma once

#include "debug/gallery/Gallery.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/WidgetTest.h"

class GalleryTest : public WidgetTest {
protected:
    static void OpenPage(const std::string& name)
    {
        if (!FindFirst<Gallery>())
            Await(LoadScene("Gallery"));
        FindFirst<Gallery>()->Show(name);
        Step(2);
    }
};
