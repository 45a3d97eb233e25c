#pragma once

#include <memory>
#include <string>

namespace Shared::Objects {
struct Card;
}

// What the title calls, plays and shows today. Without tables, as at the very first start, it is the default.
struct TitleDisplay {
    std::string VoiceCueName = "title_zendaro";
    int BGMCueId = 0;

    static TitleDisplay InForce();
    // Null when there is none to show.
    static std::shared_ptr<Shared::Objects::Card> DrawCard();
};
