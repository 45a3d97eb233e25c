#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/scene/Component.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"

// The cues that every character's general sheet has.
enum class LiveGeneralCueId { LiveStart, FullCombo, PerfectFullCombo, FeverAvailable, FeverStart };

// Shows the deck's characters when a skill fires, and has their voices. Who has no voice on this device is silent.
class LiveCutinManagerBase : public Component {
public:
    using Cards = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    // The places in a talk.
    static constexpr int SlotCount = 3;
    // How high a card is shown at most, on a screen of 1080 lines.
    static constexpr int FigurePixels = 960;

    virtual Task<> InitializeAsync(Cards cards) = 0;
    virtual void Play(int cardId) = 0;
    virtual void Reset() = 0;

    // With the id 0 it is anybody's voice.
    Playback PlayGeneralVoice(LiveGeneralCueId cueId, int characterId, float volume = 1);
    // Nothing, unless the rank is a full combo.
    Playback PlayFullComboVoice(Shared::Objects::ClearRank rank);

protected:
    using Sheet = std::shared_ptr<const CueSheet>;

    // What somebody says, and how they move to it.
    struct Line {
        Sheet Acb;
        int CueId = 0;
        std::string Motion;

        float Seconds() const;
    };

    // Null when it cannot be had.
    static Task<Sheet> LoadAcbAsync(std::string name);
    Task<> LoadGeneralAsync(std::vector<int> characterIds);
    // One of those that the character says in that place of any talk.
    Line RandomLine(int characterId, int slot) const;
    Playback Say(const Line& line, float volume = 1);
    // Of whoever speaks just now.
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
