#pragma once

#include <memory>
#include <string>

namespace Shared::Objects {
struct Card;
}

// The voice, the music and the card of the title screen on the present date. The values below are used when there are
// no tables yet, as at the very first start.
struct TitleDisplay {
    std::string VoiceCueName = "title_zendaro";
    int BGMCueId = 0;

    static TitleDisplay Current();
    // Picks one of the present cards at random. Null when there is none to show.
    static std::shared_ptr<Shared::Objects::Card> DrawCard();
};
