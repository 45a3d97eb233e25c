#pragma once

#include "framework/scene/ModuleBase.h"

#include <string>

// Base of the game's screens and modules. When a screen has opened, it plays the music that the BGMAttribute of its
// class names. When the player opens it for the first time ever, it also shows its tips.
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
