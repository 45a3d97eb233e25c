#pragma once

#include "framework/scene/ModuleBase.h"

#include <string>

// Base of the game's screens and modules. When a screen has opened, this class plays the music that is set by the
// BGMAttribute of the screen's class. When the player opens the screen for the first time ever, its tips are shown as
// well.
class QZVModuleBase : public ModuleBase {
public:
    // The task ends when the player has closed the tips, so that nothing else opens on top of them.
    Task<> FinishOpenAsync() override;

    // The path of the tips' pictures, with a placeholder for the page number: "ondemand/tips/Home_{0:00}.jpg".
    std::string TipsPathFormat() const;

protected:
    QZVModuleBase() = default;

    Task<> ShowTipsOnceAsync();
    // Override this to return false when the tips do not fit this visit of the screen, such as a visit to another
    // player's club. They are then shown at a later visit.
    virtual bool AreTipsFitting() const { return true; }

private:
    std::string TipsName() const;
};
