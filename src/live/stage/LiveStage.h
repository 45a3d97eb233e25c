#pragma once

#include "engine/streams/Timer.h"
#include "live/rules/LiveSkillModel.h"
#include "live/stage/LiveClubItemManager.h"

class AudienceManager;
class LiveCharacterManager;
class LiveModel;
class LiveMovieManager;
class LiveStartInfo;
class NoteManager;
class SoundManager;

// All that a live shows behind its lanes: the club with its dancers and items and the crowd, or else the song's movie.
class LiveStage : public Component {
public:
    // Dresses the club, and follows the notes from then on. A movie that cannot be played leaves the club in its place.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model,
                           std::vector<int> clothIds, bool wantsMovie);
    bool ShowsMovie() const { return _showsMovie; }
    Ref<LiveCharacterManager> Characters() const { return _characterManager; }

    void OnSkillInvoked(const LiveSkillModel& skill);
    void ShowFever(bool isOn);
    // Before and after the clock is put back.
    void BeginReset();
    void EndReset();
    // The light comes up for the closing scene.
    void Finish() { _isFinished = true; }

protected:
    void Update() override;
    void OnDestroy() override;

private:
    Task<> DressClubAsync(std::shared_ptr<LiveStartInfo> startInfo, std::vector<int> clothIds);
    void TakeCues();
    float WantedBrightness() const;

    Wired<SoundManager> _soundManager{this, "_soundManager"};
    Wired<NoteManager> _noteManager{this, "_noteManager"};
    Wired<AudienceManager> _audienceManager{this, "_audienceManager"};
    Wired<LiveCharacterManager> _characterManager{this, "_characterManager"};
    Wired<LiveMovieManager> _movieManager{this, "_movieManager"};
    // The left record and the right one.
    Wired<Sprite[]> _discRenderers{this, "_discRenderers"};
    Wired<Node[]> _feverObjects{this, "_feverObjects"};

    std::shared_ptr<const LiveModel> _model;
    Ref<ClubBackgroundModule> _club;
    std::optional<LiveClubItemManager> _clubItemManager;
    Timer _unitColorTimer;
    bool _showsMovie = false;
    bool _isFinished = false;
    float _brightness = 1;
};
