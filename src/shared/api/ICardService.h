#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Card.h"
#include "shared/objects/Deck.h"
#include "shared/services/ProgressRecords.h"

namespace Shared::Services {

struct ICardService {
    static constexpr Method<void(int mainCardId)> SetMainCardAsync{"ICardService/SetMainCardAsync"};
    static constexpr Method<void(int mainDeckId)> SetMainDeckIdAsync{"ICardService/SetMainDeckIdAsync"};
    static constexpr Method<void(Objects::Deck deck)> ModifyDeckContentAsync{"ICardService/ModifyDeckContentAsync"};
    static constexpr Method<UpgradeCardResponse(int cardId, OrderedMap<int, int> usedStocks)> UpgradeCardAsync{
        "ICardService/UpgradeCardAsync"};
    static constexpr Method<UpgradeCardResponse(int cardId, OrderedMap<int, int> usedStocks)> UpgradeSkillAsync{
        "ICardService/UpgradeSkillAsync"};
    static constexpr Method<UpgradeCardResponse(int cardId, OrderedMap<int, int> usedStocks)> StackAsync{
        "ICardService/StackAsync"};
    static constexpr Method<UpgradeCardResponse(int cardId, OrderedMap<int, int> crystalAmounts)> LimitBreakAsync{
        "ICardService/LimitBreakAsync"};
    static constexpr Method<std::shared_ptr<Objects::Card>(int cardId, CardIllustType illustType)>
        ChangeIllustTypeAsync{"ICardService/ChangeIllustTypeAsync"};
};

using CardServiceClient = ICardService;

} // namespace Shared::Services
