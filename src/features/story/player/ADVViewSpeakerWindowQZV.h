#pragma once

#include "framework/adv/message/ADVViewSpeakerWindow.h"

// The plate with the speaker's name. If the speaker is one of the characters in the tables, their first name is added
// in Latin capitals.
class ADVViewSpeakerWindowQZV : public Orvel::ADV::ADVViewSpeakerWindow {
public:
    void UpdateSpeaker(const std::string& speakerName, int characterId) override;
    void Clear() override;

private:
    Wired<Label> _romanSpelling{this, "_romanSpelling"};
};
