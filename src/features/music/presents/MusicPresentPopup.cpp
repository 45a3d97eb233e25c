#include "assets/sound/SoundExtensions.h"
#include "features/music/presents/PresentStampView.h"
#include "features/profile/ProfileView.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IMusicService.h"
#include "shared/helpers/DateTexts.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/EnumerableExtensions.h"
#include "ui/lists/SelectableVerticalGridListManager.h"
#include "ui/text/LoopText.h"
#include "ui/views/UnitLogo.h"

using Shared::Services::MusicPresent;

namespace {

class MusicPresentCell : public SelectableListItemViewBase<MusicPresent> {
public:
    void UpdateData(const MusicPresent& present) override
    {
        const MusicMaster* music = MusicMaster::Get(present.MusicId);
        ShowTexture(music->GetTextureAsync(), _jacket);
        _profileView->SetActive(present.SentUserProfile != nullptr);
        _adminPresentView->SetActive(!present.SentUserProfile);
        if (present.SentUserProfile)
            _profileView->SetData(*present.SentUserProfile);
        else
            _unitLogo->Show(music->Unit());
        _musicName->Run(music->Name);
        _message->Run(present.Message);
        _stamp->SetData(present.StampId);
        _dateBody->SetText(present.ReceivedDateTime ? DateTexts::Short(*present.ReceivedDateTime) : "");
    }

private:
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<Node> _adminPresentView{this, "_adminPresentView"};
    // Shown in place of the sender's profile when no player has sent the song.
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<LoopText> _message{this, "_message"};
    Wired<PresentStampView> _stamp{this, "_stamp"};
    Wired<Label> _dateBody{this, "_dateBody"};
};

class MusicPresentListView : public SelectableVerticalGridListManager<MusicPresentCell, MusicPresent> {};

// Lists all songs that the player has been given, the latest first. The menu opens it by the link
// popup:MusicPresentPopup.
class MusicPresentPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override
    {
        SetTitle(CommonTextType::MusicReceivingHistory);
        co_await PrepareAsync(FillAsync());
        co_await AddCloseButtonAsync();
        co_await QZVPopupContentBase::ShowAsync();
    }

private:
    Task<> FillAsync()
    {
        auto presents = co_await ApiClient::Create<Shared::Services::IMusicService>().GetMusicPresentInfoAsync();
        std::erase_if(presents,
                      [](const MusicPresent& present) { return !MusicMaster::GetOrDefault(present.MusicId); });
        _view->Initialize();
        _view->SetList(EnumerableExtensions::OrderBy(std::move(presents), &MusicPresent::ReceivedDateTime,
                                                     SortDirection::Descending));
        SoundExtensions::AddSE(_view->OnSelected()).Subscribe(this, [this] { HideAsync().Forget(); });
    }

    Wired<MusicPresentListView> _view{this, "_view"};
};

} // namespace

REGISTER_COMPONENT(MusicPresentCell);
REGISTER_COMPONENT(MusicPresentListView);
REGISTER_COMPONENT(MusicPresentPopup, QZVPopupContentBase);
