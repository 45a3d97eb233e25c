#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class TextField;
} // namespace Engine

// The bubble that says what may be typed. There is one for all fields; it stands at the one that has the focus.
class InputFieldAttention : public Component {
public:
    // From now on the hint shows whenever the player types there. A minimum below 1 is not mentioned.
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
