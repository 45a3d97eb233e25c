#include "features/multi/rooms/MultiMatchingUserView.h"

#include "core/Numbers.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/profile/HonorIcon.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/streaminghub/MultiLiveRecords.h"
#include "ui/cards/CardIcon.h"

REGISTER_COMPONENT(MultiMatchingUserView);

void MultiMatchingUserView::Initialize(int index)
{
    const Color color = MultiLiveConsts::PlayerTextColor.at(index);
    for (const Ref<Graphic> image : _coloredImages)
        image->SetColor(color);
    for (const Ref<Label> text : _matchingTexts)
        text->SetColor(color);
    _isPlayingArea->Find<Label>(WithInactive)->SetText(GetText(CommonTextType::WaitForJoinRoom));
    Clear();
}

void MultiMatchingUserView::SetData(const Shared::Objects::RoomUser& userInfo)
{
    // This is called for all members when one of them changes. Pictures that are already shown are not loaded again.
    if (_icon->Card() != userInfo.Card)
        _icon->SetDataAsync(userInfo.Card, CardIcon::Settings::NoDetail).Forget();
    _name->SetText(userInfo.Name);
    _name->SetActive(true);
    _matchingTextArea->SetActive(false);
    _isPlayingArea->SetActive(userInfo.IsPlaying);
    for (std::size_t index = 0; index < _honorIcons.size(); ++index) {
        _honorIcons[index]->SetActive(true);
        _honorIcons[index]->Setup(At(userInfo.Honors, static_cast<std::int64_t>(index)));
    }
}

void MultiMatchingUserView::SetLeft()
{
    _leftArea->SetActive(true);
}

void MultiMatchingUserView::Clear()
{
    _icon->SetDataAsync(nullptr).Forget();
    _name->SetText("");
    _name->SetActive(false);
    _matchingTextArea->SetActive(true);
    _isPlayingArea->SetActive(false);
    for (const Ref<HonorIcon> icon : _honorIcons)
        icon->SetActive(false);
}
