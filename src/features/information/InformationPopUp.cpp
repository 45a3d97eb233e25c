#include "features/information/InformationPopUp.h"

#include "app/links/TextLinkNotifier.h"
#include "features/information/InformationTitleView.h"
#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "shared/services/ActionLogType.h"
#include "ui/effects/TextureExtensions.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(InformationPopUp, QZVPopupContentBase);

namespace {

template <class Master> bool IsRunning(int id)
{
    const Master* row = Master::GetOrDefault(id);
    return row && row->IsValidTerm();
}

} // namespace

Task<> InformationPopUp::ShowAsync(Information information)
{
    SetTitle(CommonTextType::Information);
    _titleView->SetData(information);
    _content->SetText(information.Content);
    _notifier->OnClickLinkAsCustomHref().Subscribe(this, [this](const CustomHrefCommand& link) { Follow(link); });

    _image->GetNode()->SetActive(!information.ContentImageUrl.empty());
    if (!information.ContentImageUrl.empty())
        ShowTexture(information.ContentImageUrl, _image);

    co_await AddCloseButtonAsync();
    const int target = information.TargetMasterId;
    if (information.Category == InformationCategory::Gacha && IsRunning<GachaMaster>(target))
        co_await AddJumpButtonAsync(CommonTextType::ToGacha, fmt::format("scene:GachaTop,{}", target));
    if (information.Category == InformationCategory::Event && IsRunning<EventMaster>(target))
        co_await AddJumpButtonAsync(CommonTextType::ToEvent, fmt::format("scene:EventTop,{}", target));

    ActionLogTypeExtensions::Send(Shared::Services::ActionLogType::Information, information.Id);
    co_await ShowAsync();
}

Task<> InformationPopUp::AddJumpButtonAsync(CommonTextType label, std::string link)
{
    const auto command = CustomHrefCommand::Create(link);
    if (command.HasTarget())
        (co_await AddCloseButtonAsync(label, true))->GetButton()->OnClick.Add(this, [this, command] {
            Follow(command);
        });
}

void InformationPopUp::Follow(const CustomHrefCommand& link)
{
    if (link.HrefType() == CustomHrefType::Scene && link.HasTarget()) {
        HideAsync().Forget();
        _loadSceneSubject.Emit();
    }
    link.Execute();
}
