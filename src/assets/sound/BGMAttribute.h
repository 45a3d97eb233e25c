#pragma once

#include <string>

// The mark of a screen that has a music of its own, which starts when the screen has finished opening:
//
//     REGISTER_COMPONENT(GachaTopPresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_gachatop"});
struct BGMAttribute {
    // Music that plays already goes on.
    void Play() const;

    std::string FileName; // of the sheet, without "bgm/"
};
