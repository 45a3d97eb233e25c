#include "features/medley/booth/MedleyEditView.h"

#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "engine/text/Label.h"
#include "features/medley/DJBoothLive.h"
#include "features/medley/MedleyIconGrid.h"
#include "features/medley/booth/DJBoothMedleyEditPresenter.h"
#include "features/medley/booth/MedleyEditListPopup.h"
#include "features/medley/booth/SetlistCalls.h"
#include "features/medley/booth/SetlistSharePopup.h"
#include "features/medley/booth/SetlistShareView.h"
#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "live/start/LiveStartInfo.h"
#include "shared/Player.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(MedleyEditView);

void MedleyEditView::Initialize(ClubPresenter::Context context, Booth model)
{
    _context = std::move(context);
    _model = std::move(model);
    const bool isMine = _model->IsMine();
    _editButton->SetActive(isMine);
    _shareButton->SetActive(isMine);
    _medleyName->SetActive(isMine);
    _medleyNameTextArea->SetActive(!isMine);
    ShowMedley(0);

    OnPress(this, _leftButton, [this] { ShowMedley(-1); }, OutgameSE::Select);
    OnPress(this, _rightButton, [this] { ShowMedley(1); }, OutgameSE::Select);
    OnPress(this, _editButton, [this] { return OpenListAsync(); });
    OnPress(this, _shareButton, [this] { return ShareAsync(); });
    OnPress(this, _playButton, [this] { return PlayAsync(); });
    _model->OnRenamed.Add(this, [this] { ShowMedley(0); });

    // If the player had opened another screen from the popup with all set lists, the popup opens again when the player
    // comes back.
    if (std::exchange(_context->IsOpenMedleyListPopup, false))
        ReopenListAsync().Forget();
}

void MedleyEditView::ShowMedley(int direction)
{
    const auto open = _model->OpenMedleys();
    _content->SetActive(!open.empty());
    _emptyMessage->SetActive(open.empty());
    _multipleHeader->SetActive(open.size() > 1);
    if (open.empty()) {
        _shareButton->SetInteractable(false);
        _playButton->SetInteractable(false);
        return;
    }

    const int count = static_cast<int>(open.size());
    const auto current = std::ranges::find(open, _currentMedley);
    const int former = static_cast<int>(current - open.begin());
    const int index = current == open.end() ? 0 : std::clamp(former + direction, 0, count - 1);
    _currentMedley = open[index];
    _medleyIcon->SetData(_currentMedley->GetMusics(), _model->IsMine());
    _medleyName->Edit([setlist = _currentMedley] { return setlist->Title; },
                      std::bind_front(SetlistCalls::RenameAsync, _model, _currentMedley));
    _medleyNameText->SetText(_currentMedley->Title);

    const bool isValid = _currentMedley->IsValidMedley();
    _shareButton->SetInteractable(isValid);
    _playButton->SetInteractable(isValid);
    _leftButton->SetActive(index > 0);
    _rightButton->SetActive(index < count - 1);
    _setListIndex->SetText(fmt::format("{}/{}", index + 1, count));
}

Task<> MedleyEditView::OpenListAsync()
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    if (TutorialManager::IsTutorial())
        co_return co_await DJBoothMedleyEditPresenter::LoadAsync(*_model->MedleyList.at(0));

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MedleyEditListPopup>();
    popup->OnLoadScene().Subscribe(popup.Get(), [context = _context](int row) {
        context->IsOpenMedleyListPopup = true;
        context->PopupScrollIndex = row;
    });
    popup->OnUpdateOpenMedley().Subscribe(this, [this] { ShowMedley(0); });
    co_await popup->ShowAsync(_model, _context->PopupScrollIndex);
}

Task<> MedleyEditView::ReopenListAsync()
{
    co_await SceneManager::EndOfLoading(this);
    co_await OpenListAsync();
}

// Waits until the text that the player has typed is stored, and returns whether the set list can still be shared and
// played. Returns false if the text was refused, or if one of the songs has expired or was removed by an update. In the
// second case, the buttons are disabled too.
Task<bool> MedleyEditView::CanStillUseAsync(DJBoothModel::Setlist setlist)
{
    if (!co_await InputField::EndOfStoring())
        co_return false;
    if (!setlist->IsValidMedley())
        ShowMedley(0);
    co_return setlist->IsValidMedley();
}

Task<> MedleyEditView::ShareAsync()
{
    const auto setlist = _currentMedley;
    if (!co_await CanStillUseAsync(setlist))
        co_return;
    const auto picture = co_await _setlistShareView->RenderAsync(*setlist);
    co_await OpenPopupAsync<SetlistSharePopup>(setlist->Title, picture);
}

// Players must own the songs to play one of their own set lists. Visitors can play a set list without owning its songs.
Task<> MedleyEditView::PlayAsync()
{
    const auto setlist = _currentMedley;
    if (!co_await CanStillUseAsync(setlist))
        co_return;
    if (_model->IsMine()
        && !co_await setlist->CheckOwnedMusicAsync(GetText(CommonTextType::Play), [this] { ShowMedley(0); }))
        co_return;
    const auto live = std::make_shared<DJBoothLive>();
    live->SetDJBoothData(*_model, setlist->Title, _context->IsSharedSetList);
    MedleyDifficultySelectPresenter::Load(setlist->MusicIds, std::make_shared<LiveStartInfo>(live));
}

void MedleyEditView::ShowTutorialNavigator()
{
    if (Player::Data->TutorialPhase == Shared::Objects::TutorialPhase::FinishCustomize)
        TutorialNavigator::Show(_editButton);
}
