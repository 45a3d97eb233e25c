#pragma once

#include "framework/adv/character/Live2DCharacterController.h"

namespace Orvel::Addons::Live2D {

// Tells when the body of a character is pressed. Add it to the character's node. The body counts as an upright capsule
// that is as tall as the figure.
class Live2DCharacterTouchDetector : public Component {
public:
    const Stream<>& OnTouched() const { return _touchedSubject; }

protected:
    void OnWake() override { _characterController = GetNode()->Get<Live2DCharacterController>(); }
    void Update() override;

private:
    bool Hits(Vector2 screenPoint) const;

    Ref<Live2DCharacterController> _characterController;
    Subject<> _touchedSubject;
};

} // namespace Orvel::Addons::Live2D
