#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>

namespace Engine {
class CueSheet;
}

// The voice with which a card is announced.
class GachaVoice {
public:
    // Null for a card that has none.
    void SetSheet(std::shared_ptr<const CueSheet> sheet) { _sheet = std::move(sheet); }
    // Done when it has spoken; without a sheet, when it would have.
    Task<> SpeakAsync(CancelToken token = {});
    void Stop();

private:
    std::shared_ptr<const CueSheet> _sheet;
    std::optional<AudioPlayer> _playerCache;
};
