#include "features/djsimulator/DJSimulatorOptionPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/djsimulator/DJSimulatorSaveData.h"

REGISTER_COMPONENT(DJSimulatorOptionPopup, QZVPopupContentBase);

Task<> DJSimulatorOptionPopup::ShowAsync()
{
    SetTitle(CommonTextType::Option);
    _isShowCutinTopMost->SetSilently(DJSimulatorSaveData::Current().IsShowCutinTopMost);
    SoundExtensions::AddSE(_isShowCutinTopMost->OnChanged, OutgameSE::Select);
    const Ref<ButtonElement> ok = co_await AddOKButtonAsync(/*isPrimary*/ false);
    ok->GetButton()->OnClick.Add(this, [this] {
        DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
        data.IsShowCutinTopMost = _isShowCutinTopMost->IsOn();
        data.Save();
    });
    co_await QZVPopupContentBase::ShowAsync();
}
