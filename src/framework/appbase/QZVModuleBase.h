#pragma once

#include "framework/scene/ModuleBase.h"

#include <string>

// The base of the game's screens and modules. Once open, it plays the music that its class is marked with
// (BGMAttribute) and, the first time ever, shows its tips.
class QZVModuleBase : public ModuleBase {
public:
    // Done when the tips have been read, so that nothing else opens on top of them.
    Task<> FinishOpenAsync() override;

    // With a placeholder for the page: "ondemand/tips/Home_{0:00}.jpg".
    std::string TipsPathFormat() const;

protected:
    QZVModuleBase() = default;

    Task<> ShowTipsOnceAsync();
    // Not where this visit is another than the tips tell of. They wait for the next one then.
    virtual bool AreTipsFitting() const { return true; }

private:
    std::string TipsName() const;
};
