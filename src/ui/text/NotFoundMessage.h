#pragma once

#include "engine/text/Label.h"

// Stands in the place of a list that has nothing to show.
class NotFoundMessage : public Component {
public:
    void SetMessage(std::string_view message) { _message->SetText(message); }

private:
    Wired<Label> _message{this, "_message"};
};
