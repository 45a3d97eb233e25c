#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

namespace Orvel::ADV {

// One of the answers that the player can pick.
class ADVViewSelectButton : public Component {
public:
    void Initialize(const std::string& text, std::function<void()> callback)
    {
        SetActive(true);
        _label->SetText(text);
        _button->OnClick.Add(this, std::move(callback));
    }

private:
    Wired<Label> _label{this, "_label"};
    Wired<Button> _button{this, "_button"};
};

} // namespace Orvel::ADV
