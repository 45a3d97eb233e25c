#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Field.h"

class DJButton;
class DJButtonConfig;
class Swapper;

// Arranges the pads in the player's order. The first pads are on the desk, where they can be played. The player can
// exchange them for the other pads.
class DJSimulatorButtonManager : public Component {
public:
    // Whether the player is exchanging pads. The pads then do not play: tapping two of them exchanges their places.
    bool IsSwapMode() const;

    // Returns a complete order of `count` pads. It begins with the stored order, without numbers that are repeated or
    // out of range. Pads that are missing in the stored order come last.
    static std::vector<int> CompleteOrder(const std::vector<int>& stored, int count);

protected:
    void OnStart() override;

private:
    void Refresh();
    Task<> SwapAsync(int first, int second);

    // Contains only the pads on the desk at first. OnStart() adds the other pads.
    Wired<DJButton[]> _buttons{this, "_buttons"};
    Wired<DJButtonConfig[]> _buttonConfigs{this, "_buttonConfigs"};
    Wired<Swapper> _swapper{this, "_swapper"};
    // The containers hold the pads that are not on the desk. The message of a container is shown while the container is
    // empty. Both arrays are indexed by DJButtonType.
    Wired<Node[]> _unusedContainers{this, "_unusedContainers"};
    Wired<Node[]> _emptyMessages{this, "_emptyMessages"};
    int _placedCount = 0;
};
