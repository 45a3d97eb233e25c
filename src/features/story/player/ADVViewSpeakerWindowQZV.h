#pragma once

#include "framework/adv/message/ADVViewSpeakerWindow.h"

// The plate with the speaker's name, and beside it the first name in Latin capitals for those whom the tables know.
class ADVViewSpeakerWindowQZV : public Orvel::ADV::ADVViewSpeakerWindow {
public:
    void UpdateSpeaker(const std::string& speakerName, int characterId) override;
    void Clear() override;

private:
    Wired<Label> _romanSpelling{this, "_romanSpelling"};
};
