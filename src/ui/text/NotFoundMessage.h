#pragma once

#include "engine/text/Label.h"

// Shown in place of a list that has no items.
class NotFoundMessage : public Component {
public:
    void SetMessage(std::string_view message) { _message->SetText(message); }

private:
    Wired<Label> _message{this, "_message"};
};
