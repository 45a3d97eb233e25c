#pragma once

#include "live/rules/SkillParameter.h"

// The skill of one card, with the texts that a live shows when the skill fires.
struct LiveSkillModel {
    // In a room, `userName` is the name of the member to whom the card belongs.
    explicit LiveSkillModel(std::shared_ptr<Shared::Objects::Card> card, std::optional<std::string> userName = {});

    static std::vector<LiveSkillModel> Of(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards);

    std::shared_ptr<Shared::Objects::Card> Card;
    SkillParameter Parameter;
    std::string InvokeText; // with markup
    std::string NameAndLevel;
};
