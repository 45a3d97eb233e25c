#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class TextField;
} // namespace Engine

// The bubble that tells what may be typed. All text fields share one bubble, which appears beside the field that has
// the focus.
class InputFieldAttention : public Component {
public:
    // From now on, the hint is shown whenever this field has the focus. A minimum below 1 is not mentioned.
    static void Set(Ref<TextField> input, const std::string& targetName, int limit, int min = 0);
    static void Set(Ref<TextField> input, std::string attention);

protected:
    void UpdateLate() override;

private:
    static void Show(Ref<TextField> input, const std::string& attention);
    void Follow();

    Wired<Label> _attentionText{this, "_attentionText"};
    Wired<Rect> _bubble{this, "_bubble"};
    Ref<TextField> _input;
};
