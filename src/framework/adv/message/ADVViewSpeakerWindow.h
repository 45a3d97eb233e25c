#pragma once

#include "engine/text/Label.h"

namespace Orvel::ADV {

class ADVViewSpeakerWindow : public Component {
public:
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
