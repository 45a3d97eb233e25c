#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Field.h"

class DJButton;
class DJButtonConfig;
class Swapper;

// Arranges the pads in the player's order. The first ones are on the desk, where they can be played. The others wait
// until the player exchanges them for one on the desk.
class DJSimulatorButtonManager : public Component {
public:
    // Whether the player is exchanging pads. The pads then make no sound: tapping two of them exchanges their places.
    bool IsSwapMode() const;

    // Returns a complete order of `count` pads. It begins with the stored order, without numbers that are repeated or
    // out of range. The pads that the stored order lacks come after that.
    static std::vector<int> CompleteOrder(const std::vector<int>& stored, int count);

protected:
    void OnStart() override;

private:
    void Refresh();
    Task<> SwapAsync(int first, int second);

    // At first only the pads on the desk. OnStart() adds the others.
    Wired<DJButton[]> _buttons{this, "_buttons"};
    Wired<DJButtonConfig[]> _buttonConfigs{this, "_buttonConfigs"};
    Wired<Swapper> _swapper{this, "_swapper"};
    // For the pads that are not on the desk. Both are indexed by DJButtonType.
    Wired<Node[]> _unusedContainers{this, "_unusedContainers"};
    Wired<Node[]> _emptyMessages{this, "_emptyMessages"};
    int _placedCount = 0;
};
