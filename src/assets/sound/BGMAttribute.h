#pragma once

#include <string>

// Marks the class of a screen with its background music, which starts when the screen has finished opening. Screens
// that derive from StandardSceneBase inherit the music of the menus. A screen that needs other music, or has another
// base class, names its music itself:
//
//     REGISTER_COMPONENT(GachaTopPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});
struct BGMAttribute {
    // The music of the menus.
    BGMAttribute();
    explicit BGMAttribute(std::string fileName) : FileName(std::move(fileName)) {}
    // For a screen that starts its music itself, for example to play previews of songs.
    static BGMAttribute StartedByScreen() { return BGMAttribute(""); }

    // Starts the music, unless the same music is already playing.
    void Play() const;

    std::string FileName; // name of the cue sheet, without "bgm/"; empty for StartedByScreen()
};
