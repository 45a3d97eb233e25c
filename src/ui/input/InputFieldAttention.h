#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class TextField;
} // namespace Engine

// A bubble that tells the player what can be typed into a text field. All text fields share one bubble, which appears
// beside the field that has the focus.
class InputFieldAttention : public Component {
public:
    // From now on, the bubble appears whenever `input` has the focus. If `min` is below 1, the text only mentions the
    // maximum.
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
