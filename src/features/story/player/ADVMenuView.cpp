#include "features/story/player/ADVMenuView.h"

#include "assets/sound/SoundExtensions.h"

REGISTER_COMPONENT(ADVMenuView, SlidingWindow);

void ADVMenuView::OnStart()
{
    SoundExtensions::AddSE(OnClickSkipButton(), OutgameSE::Cancel);
    SoundExtensions::AddSE(OnClickBacklogButton());
    SoundExtensions::AddSE(OnClickHideUIButton(), OutgameSE::Cancel);
    SoundExtensions::AddSE(OnClickShowUIButton());
    for (const Ref<Button>& button : _autoButtons)
        button->OnClick.Add(this, [this] { _onClickAutoButton.Emit(); });
}

void ADVMenuView::ToggleAutoUI(bool isAutoOn)
{
    _autoButtons[0]->SetActive(isAutoOn);
    _autoButtons[1]->SetActive(!isAutoOn);
}
