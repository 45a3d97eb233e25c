#pragma once

#include <string>

// The mark of a screen's music, which starts when the screen has finished opening. StandardSceneBase has that of the
// menus; a screen that wants another, or that has another base, names its music:
//
//     REGISTER_COMPONENT(GachaTopPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});
struct BGMAttribute {
    // The music of the menus.
    BGMAttribute();
    explicit BGMAttribute(std::string fileName) : FileName(std::move(fileName)) {}
    // For a screen that begins its music itself, such as the preview of a song.
    static BGMAttribute OwnChoice() { return BGMAttribute(""); }

    // Music that plays already goes on.
    void Play() const;

    std::string FileName; // of the sheet, without "bgm/"
};
