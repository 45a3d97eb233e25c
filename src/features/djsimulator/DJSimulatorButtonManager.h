#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Field.h"

class DJButton;
class DJButtonConfig;
class Swapper;

// Keeps the pads in the player's order: the first of them lie on the desk, the others wait in a pool.
class DJSimulatorButtonManager : public Component {
public:
    // Two taps exchange two pads, which make no sound meanwhile.
    bool IsSwapMode() const;

    // The stored order, less what is no pad or stands there twice, with the missing ones behind it.
    static std::vector<int> CompleteOrder(const std::vector<int>& stored, int count);

protected:
    void OnStart() override;

private:
    void Refresh();
    Task<> SwapAsync(int first, int second);

    // Those on the desk, and later all.
    Wired<DJButton[]> _buttons{this, "_buttons"};
    Wired<DJButtonConfig[]> _buttonConfigs{this, "_buttonConfigs"};
    Wired<Swapper> _swapper{this, "_swapper"};
    // By DJButtonType.
    Wired<Node[]> _unusedContainers{this, "_unusedContainers"};
    Wired<Node[]> _emptyMessages{this, "_emptyMessages"};
    int _placedCount = 0;
};
