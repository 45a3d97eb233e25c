#pragma once

#include "assets/sound/players/SingleAcbPlayer.h"
#include "live/rules/LiveConfig.h"

struct LiveSEMaster;

// Plays hit sounds as they are heard in a live, and shows a judgement at the button that was tapped. Each further tap
// on this button plays the sound of the next judgement.
class LiveSESettingEvaluationView : public Component {
public:
    // Plays the sound with the next judgement, or with the first one if the sound or the button has changed. Does
    // nothing for looped sounds, which are played by BeginLongLoop().
    void Play(const LiveSEMaster* master, Ref<Rect> button);
    void BeginLongLoop(const LiveSEMaster* master);
    void EndLongLoop() { _playback.Stop(); }
    // Makes the next call of Play() do nothing. Used when a tap on a slot puts another sound into it, because the same
    // tap would also play the sound.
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
