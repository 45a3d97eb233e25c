#pragma once

#include "live/rules/SkillParameter.h"

// One card's skill, as a live fires and shows it.
struct LiveSkillModel {
    // In a room, the name of the member who brought the card.
    explicit LiveSkillModel(std::shared_ptr<Shared::Objects::Card> card, std::optional<std::string> userName = {});

    // One for each of the cards, without a name.
    static std::vector<LiveSkillModel> Of(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards);

    std::shared_ptr<Shared::Objects::Card> Card;
    SkillParameter Parameter;
    std::string InvokeText; // with markup
    std::string NameAndLevel;
};
