#pragma once

#include "shared/objects/Card.h"
#include "shared/objects/Reward.h"
#include "ui/gauges/ExpDiffModel.h"

struct LiveResultData;

// What a live has added to the player's level, the cards' affection and the bands' levels.
struct LiveResultExpModel {
    // Compares the new values in `data` with the old values in Player::Data, and then stores the new values in
    // Player::Data. So a second model for the same live shows no gain.
    explicit LiveResultExpModel(const LiveResultData& data);

    ExpDiffModel UserModel;
    // One entry for each card of LiveResult::Cards. An entry is empty when the player does not own the card. All
    // entries are empty when the game has lent the player a deck, as in quests.
    std::vector<std::optional<ExpDiffModel>> CardAffectionModels;
    // Indexed by unit id.
    std::vector<std::optional<ExpDiffModel>> UnitModels;
    std::vector<Shared::Objects::Reward> AffectionRewards;
    std::vector<Shared::Objects::Reward> CharacterRankUpRewards;

private:
    std::optional<ExpDiffModel> TakeAffection(const Shared::Objects::Card& after);
};
