#pragma once

#include "assets/sound/testing/HeardSounds.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

class ReportingPageTest : public GalleryTest {
protected:
    // Returns the first component of type T on the node with this name, or on a node inside it.
    template <class T> static Ref<T> The(std::string_view name) { return Named(name)->Find<T>(); }

    // Returns the last text that the page has reported since the previous call, or an empty text if there is none.
    static std::string TakeReport()
    {
        const Ref<Label> report = The<Label>("report");
        std::string text = report->Text();
        report->SetText("");
        return text;
    }

    static void Open(const std::string& pageName)
    {
        OpenPage(pageName);
        TakeReport();
    }

    HeardSounds sounds;
};
