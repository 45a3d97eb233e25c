#include "features/map/objects/MapMoviePopup.h"

#include "app/links/CustomHrefCommand.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "framework/popup/Popup.h"
#include "master/town/MapObjectMaster.h"
#include "shared/services/ActionLogType.h"

REGISTER_COMPONENT(MapMoviePopup, QZVPopupContentBase);

Task<> MapMoviePopup::ShowAsync()
{
    _popup->Shade()->SetAlpha(0);
    _popup->WindowBackground()->SetAlpha(0);
    GetRawBackground()->SetActive(false);
    if (const Ref<Rect> header = _popup->HeaderArea())
        header->SetActive(false);
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> MapMoviePopup::SetButtonsAsync(const MapObjectMaster* movie)
{
    const int request = ++_latestRequest;
    for (const Ref<Button>& button : std::exchange(_linkButtons, {}))
        Destroy(button->GetNode()->FindAbove<ButtonElement>().As<Component>());

    int number = 0;
    for (const auto& [text, link] : movie->GetButtonInfos()) {
        const std::int64_t logged = ++number + 10ll * movie->Id;
        const Ref<Button> button = co_await AddButtonAsync(
            text,
            [this, link, logged] {
                Shared::Objects::ActionLogTypeExtensions::Send(Shared::Services::ActionLogType::MapMovieNavigate,
                                                               logged);
                CustomHrefCommand::Execute(link);
                HideAsync().Forget();
            },
            /*isPrimary=*/false);
        if (request != _latestRequest) {
            Destroy(button->GetNode()->FindAbove<ButtonElement>().As<Component>());
            co_return;
        }
        _linkButtons.push_back(button);
    }
}
