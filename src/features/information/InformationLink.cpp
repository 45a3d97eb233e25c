#include "features/information/InformationLink.h"

#include "app/home/HomeNews.h"
#include "core/Strings.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"

Task<> ShowLinkedInformationAsync(std::string id)
{
    const auto number = ParseInt(id);
    if (!number)
        throw std::invalid_argument("The id of a linked notice must be a number.");
    const auto information = co_await ApiClient::Create<Shared::Services::IHomeService>().GetInformationAsync(*number);

    InformationSaveData readMarks = InformationSaveData::Load();
    const bool isNew = !readMarks.IsRead(information);
    if (isNew)
        readMarks.MarkAsRead({information});

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    co_await popup->ShowAsync(information);
    if (isNew)
        popup->OnHide.Add(Owner::Program(), [] { HomeNews::Refresh(); });
}
