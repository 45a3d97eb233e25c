#pragma once

#include "shared/objects/Card.h"
#include "shared/objects/Reward.h"
#include "ui/gauges/ExpDiffModel.h"

struct LiveResultData;

// What a live has added to the player's level, the cards' affection and the bands' levels.
struct LiveResultExpModel {
    // Writes the new values into the player's record, so a second one for the same live shows no gain.
    explicit LiveResultExpModel(const LiveResultData& data);

    ExpDiffModel UserModel;
    // By the place of the card in the reply; none for a card that is not the player's.
    std::vector<std::optional<ExpDiffModel>> CardAffectionModels;
    // By unit id.
    std::vector<std::optional<ExpDiffModel>> UnitModels;
    std::vector<Shared::Objects::Reward> AffectionRewards;
    std::vector<Shared::Objects::Reward> CharacterRankUpRewards;

private:
    std::optional<ExpDiffModel> TakeAffection(const Shared::Objects::Card& after);
};
