#pragma once

#include "assets/sound/players/SingleAcbPlayer.h"
#include "live/rules/LiveConfig.h"

struct LiveSEMaster;

// Plays hit sounds as a live would, for one judgement after the other, and shows each judgement at its button.
class LiveSESettingEvaluationView : public Component {
public:
    // Another sound or another button begins with the first judgement again. A loop is not played by a tap.
    void Play(const LiveSEMaster* master, Ref<Rect> button);
    void BeginLongLoop(const LiveSEMaster* master);
    void EndLongLoop() { _playback.Stop(); }
    // Leaves the next Play out.
    void Pause() { _isPaused = true; }

private:
    void Prepare(const LiveSEMaster* master, Ref<Rect> button);

    Wired<Image> _evaluateImage{this, "_evaluateImage"};
    Wired<ClipPlayer> _showAnimation{this, "_showAnimation"};
    Setting<std::vector<Evaluation>> _evaluations{this, "_evaluations"};
    Setting<std::vector<std::shared_ptr<Picture>>> _evaluateSprites{this, "_evaluateSprites"};
    std::optional<Orvel::Sound::SingleAcbCuePlayer<Evaluation>> _sePlayer;
    Playback _playback;
    std::size_t _index = 0;
    const LiveSEMaster* _master = nullptr;
    Ref<Rect> _showTransform;
    bool _isPaused = false;
};
