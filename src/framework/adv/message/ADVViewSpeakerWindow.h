#pragma once

#include "engine/text/Label.h"

namespace Orvel::ADV {

// The plate with the name of who speaks.
class ADVViewSpeakerWindow : public Component {
public:
    // It is shown when there is a name.
    virtual void UpdateSpeaker(const std::string& speakerName, int /*characterId*/)
    {
        _nameText->SetText(speakerName);
        SetActive(!speakerName.empty());
    }
    virtual void Clear() { _nameText->SetText(""); }

protected:
    Wired<Label> _nameText{this, "_nameText"};
};

} // namespace Orvel::ADV
