#include "framework/appbase/TipsPopUp.h"

#include "assets/downloads/RevisionManager.h"
#include "engine/layout/NextMark.h"
#include "ui/tips/TipsCarousel.h"

REGISTER_COMPONENT(TipsPopUp, QZVPopupContentBase);

namespace {

std::vector<std::string> ListedPages(const std::string& basePath)
{
    std::vector<std::string> paths;
    const auto revision = RevisionManager::Instance();
    while (revision && revision->HasServerItems()) {
        std::string path = Format(basePath, paths.size());
        // If `basePath` has no placeholder for the number, the path is the same each time. There is then only one page.
        if (!revision->ServerItems().contains(path) || (!paths.empty() && path == paths.back()))
            break;
        paths.push_back(std::move(path));
    }
    return paths;
}

} // namespace

Task<> TipsPopUp::ShowAsync(PopupText title, std::string basePath, bool forceRead, PathModifier pathModifier)
{
    std::vector<std::string> paths = ListedPages(basePath);
    if (pathModifier)
        pathModifier(paths);
    if (paths.empty())
        co_return;

    const Ref<TipsPopUp> popup = co_await Orvel::Popup::PopupCreator::CreateAsync<TipsPopUp>();
    popup->SetTitle(std::move(title));
    co_await popup->ShowAsync(std::move(paths), forceRead);
    co_await popup->WaitHideAsync();
}

Task<> TipsPopUp::ShowAsync(std::vector<std::string> imagePaths, bool forceRead)
{
    const int lastPage = static_cast<int>(imagePaths.size()) - 1;
    _carousel->SetData(std::move(imagePaths));

    const Ref<Button> close = (co_await AddCloseButtonAsync())->GetButton();
    close->GetNode()->Add<NextMark>();
    close->SetInteractable(!forceRead || lastPage <= 0);
    _carousel->OnSelectedChanged().Subscribe(this, [close, lastPage](int page) {
        if (page == lastPage)
            close->SetInteractable(true);
    });
    co_await ShowAsync();
}
