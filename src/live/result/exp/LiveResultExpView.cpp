#include "live/result/exp/LiveResultExpView.h"

#include "engine/layout/CloneShown.h"
#include "live/result/LiveResultData.h"
#include "live/result/exp/LiveResultBoostViews.h"
#include "live/result/exp/LiveResultExpGaugeView.h"
#include "live/result/exp/LiveResultExpModel.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Deck.h"
#include "ui/cards/CardIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/views/UnitLogo.h"

#include <ranges>

// The face of a band member who has played in the live.
class LiveResultUnitCardIcon : public Component {
public:
    Task<> SetDataAsync(const CharacterMaster* character, bool isSupport)
    {
        if (isSupport)
            _frame->SetColor(_supportColor);
        return TextureExtensions::BindAsync(character->LoadCharacterIconImageAsync(), _charaIcon,
                                            LoadingLook::Transparent);
    }

private:
    Wired<Graphic> _frame{this, "_frame"};
    Setting<Color> _supportColor{this, "_supportColor"};
    Wired<TextureImage> _charaIcon{this, "_charaIcon"};
};

REGISTER_COMPONENT(LiveResultUnitCardIcon);
REGISTER_COMPONENT(LiveResultExpView);

Task<> LiveResultExpView::SetDataAsync(const LiveResultData& data, const LiveResultExpModel& model)
{
    _boostView->SetData(data);
    _voltageBoostView->SetData(data);
    DressUnits();

    constexpr int MainCardCount = Shared::Objects::Deck::MainCardInDeckCount;
    const auto& cards = data.LiveResult.Cards;
    const bool haveSupportersAShare =
        std::ranges::any_of(model.CardAffectionModels | std::views::drop(MainCardCount), [&data](const auto& gain) {
            return gain && 0 < gain->GetExp() && gain->GetExp() < data.LiveResult.CardAffectionExp;
        });
    for (int index = 0; index < _supportShares.Count(); ++index)
        _supportShares[index]->SetActive(haveSupportersAShare);

    std::vector<Task<>> pictures;
    for (int index = 0; index < std::min<int>(_cardIcons.Count(), cards.size()); ++index) {
        _cardIcons[index]->GetNode()->Parent()->SetActive(true);
        pictures.push_back(_cardIcons[index]->SetDataAsync(
            cards[index], {.ParameterType = CardParameterType::Affection, .ShowDetailOnHold = false}));

        const CharacterMaster* character = cards[index]->Master()->Character();
        if (const UnitMaster* unit = character->Unit(); unit->CanTraining && unit->Id < _unitFaceContainers.Count()) {
            const auto face = CloneShown(_unitFaceBase, _unitFaceContainers[unit->Id]);
            pictures.push_back(face->SetDataAsync(character, index >= MainCardCount));
        }
    }
    return WhenAll(std::move(pictures));
}

void LiveResultExpView::DressUnits()
{
    for (int unitId = 1; unitId < _unitLogos.Count(); ++unitId) {
        if (const UnitMaster* unit = UnitMaster::GetOrDefault(unitId)) {
            _unitLogos[unitId]->Show(unit);
            _unitLogos[unitId]->GetNode()->FindAbove<LiveResultExpGaugeView>()->SetColor(unit->GetUnitColor());
        }
    }
}
