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
    return ShowTipsOnceAsync();
}

std::string QZVModuleBase::TipsPathFormat() const
{
    return "ondemand/tips/" + TipsName() + "_{0:00}.jpg";
}

// Shows the tips of this screen, unless they were shown before. The tips are marked as shown before they are loaded, so
// a screen without tips looks for them only once.
Task<> QZVModuleBase::ShowTipsOnceAsync()
{
    TipsSaveData& seen = TipsSaveData::Instance();
    if (seen.IsDisplayed(TipsName()) || !AreTipsFitting())
        co_return;
    seen.SetDisplayed(TipsName());
    // An error is only logged, so that the screen goes on even if the tips cannot be shown.
    const auto read = co_await Outcome(TipsPopUp::ShowAsync(CommonTextType::Help, TipsPathFormat(), true));
    RunGuarded([&read] { read.Rethrow(); });
}

std::string QZVModuleBase::TipsName() const
{
    return ReplaceAll(GetType().Name(), "Presenter", "");
}
