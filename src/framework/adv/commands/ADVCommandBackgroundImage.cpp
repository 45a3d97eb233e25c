#include "framework/adv/commands/ADVCommandBackgroundImage.h"

#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/view/ADVBackgroundImageManager.h"
#include "framework/adv/view/ADVViewObjectManager.h"

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandBackgroundImage, "背景");

void ADVCommandBackgroundImage::DeclareParameters(ADVCommandParams& params)
{
    params.Required(Positional, &_backgroundName);
    params.Optional("演出", &_transitionType);
    params.Optional("時間", &_duration);
}

std::string ADVCommandBackgroundImage::GetResourcePath() const
{
    return ADVFolderPath::BackgroundFolderPath + "/" + ADVTable::Resolve(ADVTable::Background(), _backgroundName)
           + ".jpg";
}

Task<> ADVCommandBackgroundImage::DoCommandAsync()
{
    ADVDebugLog::Log("背景　コマンドを実行");
    ADVDebugLog::Log("Background Image: " + _backgroundName);
    Require<ADVViewObjectManager>()->Add(_backgroundName, Require<ADVBackgroundImageManager>()->BackgroundView());
    _cancelAction = [this] { return ShowAsync(0); };
    return ShowAsync(AtViewSpeed(_duration));
}

Task<> ADVCommandBackgroundImage::ShowAsync(float duration) const
{
    return Require<ADVBackgroundImageManager>()->ShowImageAsync(GetResourcePath(), duration, _transitionType);
}

} // namespace Orvel::ADV
