#pragma once

#include "engine/scene/Component.h"

struct Option;

// Lets a note fall down the middle lane again and again, by settings that need not be the player's.
class PreviewNote : public Component {
public:
    PreviewNote(Ref<Transform> scaleObject, std::shared_ptr<const Option> option)
        : _scaleObject(scaleObject), _option(std::move(option))
    {
    }

protected:
    void Update() override;

private:
    Ref<Transform> _scaleObject;
    std::shared_ptr<const Option> _option;
    // When it reaches the line.
    double _justTime = std::numeric_limits<double>::lowest();
};
