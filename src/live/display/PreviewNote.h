#pragma once

#include "engine/scene/Component.h"

struct Option;

// Moves a note down the middle lane again and again, with settings that may differ from those of the player.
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
    // The time at which the note reaches the judgement line.
    double _justTime = std::numeric_limits<double>::lowest();
};
