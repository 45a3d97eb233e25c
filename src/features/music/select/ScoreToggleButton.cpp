#include "features/music/select/ScoreToggleButton.h"

#include "features/music/MusicSelectSaveData.h"
#include "features/music/select/MusicSelectToggleButton.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/extensions/EnumExtensions.h"

REGISTER_COMPONENT(ScoreToggleButton, ScoreViewTypeContainer);

void ScoreToggleButton::Initialize(bool isEnabled, std::shared_ptr<MusicSelectSaveData> saveData)
{
    SetActive(isEnabled);
    if (!isEnabled)
        return;

    _saveData = saveData ? std::move(saveData) : std::make_shared<MusicSelectSaveData>(MusicSelectSaveData::Load());
    Render();
    const auto toggle = [this] {
        _saveData->ScoreViewType = EnumExtensions::GetNext(_saveData->ScoreViewType);
        _saveData->Save();
        Render();
    };
    OnPress(this, _button->GetButton(), toggle, OutgameSE::Select);
}

Task<> ScoreToggleButton::InitializeAsync(std::shared_ptr<MusicSelectSaveData> saveData)
{
    Initialize(co_await SubscriptionIAPManager::IsSubscribedLivePassAsync(), saveData);
}

void ScoreToggleButton::Render()
{
    const ScoreViewType type = _saveData->ScoreViewType;
    _button->Render(std::to_underlying(type),
                    type == ScoreViewType::TechnicalScore ? GetText(CommonTextType::Technical) : "");
    _currentType.Set(type);
}
