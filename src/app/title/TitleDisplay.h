#pragma once

#include <memory>
#include <string>

namespace Shared::Objects {
struct Card;
}

// The voice, the music and the card that the title screen has on the current date. When there are no tables, as before
// the first login, the default values below are used.
struct TitleDisplay {
    std::string VoiceCueName = "title_zendaro";
    int BGMCueId = 0;

    static TitleDisplay Current();
    // Returns a random one of the cards that the title screen may show on the current date, or null if there is none.
    static std::shared_ptr<Shared::Objects::Card> DrawCard();
};
