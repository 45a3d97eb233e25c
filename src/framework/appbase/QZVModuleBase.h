#pragma once

#include "framework/scene/ModuleBase.h"

#include <string>

// The base of the game's screens and modules. Once open, it plays the music that its class is marked with
// (BGMAttribute).
class QZVModuleBase : public ModuleBase {
public:
    Task<> FinishOpenAsync() override;

    // With a placeholder for the page: "ondemand/tips/Home_{0:00}.jpg".
    std::string TipsPathFormat() const;

protected:
    QZVModuleBase() = default;

private:
    std::string TipsName() const;
};
