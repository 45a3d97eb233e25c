#include "features/information/InformationListCell.h"

#include "app/links/CustomHrefCommand.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "features/information/InformationTitleView.h"
#include "framework/ui/OnPress.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(InformationListCell);

void InformationListCell::UpdateData(const Shared::Objects::Information& information)
{
    const bool hasNewBanner = information.Id != _information.Id || information.BannerUrl != _information.BannerUrl;
    _information = information;
    if (_titleView)
        _titleView->SetData(information);
    if (_newBadge)
        _newBadge->SetActive(!InformationSaveData::Load().IsRead(information));
    if (_banner && hasNewBanner)
        ShowBannerAsync(information.BannerUrl).Forget();
}

void InformationListCell::OnWake()
{
    OnPress(this, _button, [this] { return OpenAsync(); });
}

// If the notice has no banner, or if the banner cannot be loaded, the image is hidden, so that it leaves no gap.
Task<> InformationListCell::ShowBannerAsync(std::string path)
{
    _banner->GetNode()->SetActive(!path.empty());
    if (path.empty())
        co_return;
    co_await TextureExtensions::BindAsync(path, _banner);
    if (path == _information.BannerUrl)
        _banner->GetNode()->SetActive(_banner->GetPicture() != nullptr);
}

Task<> InformationListCell::OpenAsync()
{
    InformationSaveData::Load().MarkAsRead({_information});
    if (_newBadge)
        _newBadge->SetActive(false);
    OnRead.Invoke();

    if (!_information.CustomHref.empty()) {
        const auto link = CustomHrefCommand::Create(_information.CustomHref);
        link.Execute();
        if (link.HrefType() == CustomHrefType::Scene && link.HasTarget())
            OnLoadScene.Invoke();
        co_return;
    }

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    popup->OnLoadScene().Subscribe(this, [this] { OnLoadScene.Invoke(); });
    co_await popup->ShowAsync(_information);
}
