#pragma once

#include "assets/sound/testing/HeardSounds.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

// The fixture of tests that play with the widgets of a ReportingPage.
class ReportingPageTest : public GalleryTest {
protected:
    // The first such component in the branch of that name.
    template <class T> static Ref<T> The(std::string_view name) { return Named(name)->Find<T>(); }

    // What the page has reported since the last call; empty when nothing.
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
