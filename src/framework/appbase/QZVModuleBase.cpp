#include "framework/appbase/QZVModuleBase.h"

#include "assets/sound/BGMAttribute.h"
#include "core/Strings.h"

REGISTER_COMPONENT(QZVModuleBase, ModuleBase);

Task<> QZVModuleBase::FinishOpenAsync()
{
    if (const auto* music = GetType().FindMark<BGMAttribute>())
        music->Play();
    return {};
}

std::string QZVModuleBase::TipsPathFormat() const
{
    return "ondemand/tips/" + TipsName() + "_{0:00}.jpg";
}

std::string QZVModuleBase::TipsName() const
{
    return ReplaceAll(GetType().Name(), "Presenter", "");
}
