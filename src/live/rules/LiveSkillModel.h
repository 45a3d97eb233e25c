#pragma once

#include "live/rules/SkillParameter.h"

// The skill of one card, with the texts that a live shows when the skill fires.
struct LiveSkillModel {
    // `userName` is set in a room: the name of the member who has brought the card.
    explicit LiveSkillModel(std::shared_ptr<Shared::Objects::Card> card, std::optional<std::string> userName = {});

    // Returns one for each card, without a user name.
    static std::vector<LiveSkillModel> Of(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards);

    std::shared_ptr<Shared::Objects::Card> Card;
    SkillParameter Parameter;
    std::string InvokeText; // with markup
    std::string NameAndLevel;
};
