#pragma once

#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

// Shows some labels and nodes only while a toggle is on, and others only while it is off.
class RichToggle : public Component {
public:
    Ref<Toggle> GetToggle() const { return _toggle; }

    // These do nothing if the layout does not have the label.
    void SetText(std::string_view text);
    void SetOnText(std::string_view text);
    void SetOffText(std::string_view text);

protected:
    void OnStart() override;

private:
    void Render(bool isOn);

    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Label> _onText{this, "_onText", Optional};
    Wired<Label> _offText{this, "_offText", Optional};
    Wired<Node[]> _onObjects{this, "_onObjects", Optional};
    Wired<Node[]> _offObjects{this, "_offObjects", Optional};
};
