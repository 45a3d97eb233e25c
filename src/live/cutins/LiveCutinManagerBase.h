#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/scene/Component.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"

// The ids of the cues that every character's general voice sheet contains.
enum class LiveGeneralCueId { LiveStart, FullCombo, PerfectFullCombo, FeverAvailable, FeverStart };

// Shows the deck's characters when a skill fires, and plays their voices. When the voice of a character could not be
// downloaded, the character is silent.
class LiveCutinManagerBase : public Component {
public:
    using Cards = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    // A talk has this many slots. Each slot is the line of one character.
    static constexpr int SlotCount = 3;
    // The height of the largest card in a cut-in, in pixels, on a screen that is 1080 pixels high. Pictures with more
    // pixels are shrunk to this height.
    static constexpr int FigurePixels = 960;

    virtual Task<> InitializeAsync(Cards cards) = 0;
    virtual void Play(int cardId) = 0;
    virtual void Reset() = 0;

    // With the character id 0, a random character of the deck speaks.
    Playback PlayGeneralVoice(LiveGeneralCueId cueId, int characterId, float volume = 1);
    // Plays nothing unless the rank is a full combo.
    Playback PlayFullComboVoice(Shared::Objects::ClearRank rank);

protected:
    using Sheet = std::shared_ptr<const CueSheet>;

    // What a character says, and the motion that the character makes meanwhile.
    struct Line {
        Sheet Acb;
        int CueId = 0;
        std::string Motion;

        float Seconds() const;
    };

    // Loads a cue sheet, after downloading it if necessary. Returns null when the download fails.
    static Task<Sheet> LoadAcbAsync(std::string name);
    Task<> LoadGeneralAsync(std::vector<int> characterIds);
    // Returns a random line of the character for this slot. Such lines fit anything that the other characters say.
    Line RandomLine(int characterId, int slot) const;
    Playback Say(const Line& line, float volume = 1);
    // How loud the characters are speaking at this moment, as the root mean square of the sound. 0 is silence.
    float VoiceLoudness() const { return _acbPlayer ? _acbPlayer->Loudness() : 0; }

private:
    struct GeneralData {
        Sheet Acb;
        std::array<std::vector<Line>, SlotCount> RandomLines;
    };

    static GeneralData SortLines(Sheet sheet, int characterId);

    std::map<int, GeneralData> _generalAcbDic;
    std::optional<AudioPlayer> _acbPlayer;
};
