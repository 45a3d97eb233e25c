#include "features/options/live/OptionLiveSkinPreview.h"

#include "live/display/TapEffectManagerBase.h"

REGISTER_COMPONENT(OptionLiveSkinPreview, NotesDesignPreview);

Task<> OptionLiveSkinPreview::UpdateEffectAsync(int tapEffectType, bool isPlayEffect)
{
    co_await _effectManager->InitializeAsync(tapEffectType, false);
    if (isPlayEffect)
        PlayEffect();
}

void OptionLiveSkinPreview::PlayEffect()
{
    for (int index = 0; index < std::ssize(*_previewNoteTypes); ++index)
        _effectManager->PlayPerfect(_previewNoteTypes->at(index), CalcNotesPosition(index));
}

void OptionLiveSkinPreview::OnWake()
{
    _playEffectButton->OnClick.Add(this, [this] { PlayEffect(); });
}

void OptionLiveSkinPreview::OnInactive()
{
    if (_effectManager)
        _effectManager->Clear();
}
