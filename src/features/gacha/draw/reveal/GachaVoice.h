#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>

namespace Engine {
class CueSheet;
}

// Plays what a card's character says, when a draw reveals the card or when a new gacha with the card is announced.
class GachaVoice {
public:
    // `sheet` is null for a card without a voice.
    void SetSheet(std::shared_ptr<const CueSheet> sheet) { _sheet = std::move(sheet); }
    // Completes when the voice has finished. For a card without a voice, waits a few seconds instead.
    Task<> SpeakAsync(CancelToken token = {});
    void Stop();

private:
    std::shared_ptr<const CueSheet> _sheet;
    std::optional<AudioPlayer> _playerCache;
};
