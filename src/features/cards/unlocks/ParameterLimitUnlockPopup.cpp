#include "features/cards/unlocks/ParameterLimitUnlockPopup.h"

#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "framework/popup/OpenPopup.h"
#include "master/cards/ParameterMasters.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ParameterLimitUnlockCell);
REGISTER_COMPONENT(ParameterLimitUnlockPopup, QZVPopupContentBase);

Task<> ParameterLimitUnlockCell::RenderAsync(const Data& data)
{
    _text->SetText(Format(CommonTextType::CharacterParameterLimit, data.Character->FirstName));
    _prevText->SetText(data.Previous);
    _currentText->SetText(data.Current);
    return TextureExtensions::BindAsync(data.Character->LoadCharacterRankHeaderAsync(), _icon);
}

Task<> ParameterLimitUnlockPopup::ShowChangesAsync(Limits& prevData)
{
    std::vector<ParameterLimitUnlockCell::Data> changes;
    for (const CharacterMaster* character : CharacterMaster::GetList()) {
        const ParameterLevelMaster* current = Player::GetLimitParameterLevel(character->Id);
        int& known = prevData.try_emplace(character->Id, current->Level).first->second;
        if (const auto* previous = ParameterLevelMaster::GetOrDefault(known); previous && previous != current)
            changes.push_back({character, previous->EffectValueText(), current->EffectValueText()});
        known = current->Level;
    }
    return changes.empty() ? Task<>() : OpenPopupAsync<ParameterLimitUnlockPopup>(std::move(changes));
}

Task<> ParameterLimitUnlockPopup::ShowAsync(std::vector<ParameterLimitUnlockCell::Data> changes)
{
    return AwaitClosingAsync(OpenAsync(std::move(changes)));
}

Task<> ParameterLimitUnlockPopup::OpenAsync(std::vector<ParameterLimitUnlockCell::Data> changes)
{
    SetTitle(CommonTextType::ParameterLimitUnlock);
    for (const auto& change : changes) {
        const auto cell = CloneShown(_cellBase);
        cell->RenderAsync(change).Forget();
    }
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
