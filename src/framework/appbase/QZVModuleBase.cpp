#include "framework/appbase/QZVModuleBase.h"

#include "assets/sound/BGMAttribute.h"
#include "core/Strings.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/appbase/TipsSaveData.h"

REGISTER_COMPONENT(QZVModuleBase, ModuleBase);

Task<> QZVModuleBase::FinishOpenAsync()
{
    if (const auto* music = GetType().FindMark<BGMAttribute>())
        music->Play();
    ShowTipsOnce();
    return {};
}

std::string QZVModuleBase::TipsPathFormat() const
{
    return "ondemand/tips/" + TipsName() + "_{0:00}.jpg";
}

// A screen without pages counts as seen all the same.
void QZVModuleBase::ShowTipsOnce()
{
    TipsSaveData& seen = TipsSaveData::Instance();
    if (seen.IsDisplayed(TipsName()) || !AreTipsFitting())
        return;
    seen.SetDisplayed(TipsName());
    TipsPopUp::ShowAsync(CommonTextType::Help, TipsPathFormat(), true).Forget();
}

std::string QZVModuleBase::TipsName() const
{
    return ReplaceAll(GetType().Name(), "Presenter", "");
}
