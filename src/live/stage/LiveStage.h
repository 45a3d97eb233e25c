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

// Everything behind the lanes of a live: the club with its dancers, items and crowd, or the song's movie instead.
class LiveStage : public Component {
public:
    // Prepares the club, and with `wantsMovie` also the song's movie. If the movie cannot be played, the club is shown.
    // Afterwards, the dancers, the audience and the club items move by themselves, at the times that the chart
    // contains.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model,
                           std::vector<int> clothIds, bool wantsMovie);
    bool ShowsMovie() const { return _showsMovie; }
    Ref<LiveCharacterManager> Characters() const { return _characterManager; }

    void OnSkillInvoked(const LiveSkillModel& skill);
    void ShowFever(bool isOn);
    // When the live starts again, call BeginReset() before the music is rewound, and EndReset() afterwards.
    void BeginReset();
    void EndReset();
    // Makes the stage bright at the end of the live.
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
    // The records on the left and the right turntable.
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
