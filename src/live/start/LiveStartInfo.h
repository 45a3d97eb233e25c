#pragma once

#include "live/ChartModel.h"
#include "live/rules/PassiveSkillData.h"
#include "live/start/LiveKind.h"

// Everything that a live is started with. The screens before the live fill it in step by step. The live and its results
// share the object.
class LiveStartInfo {
public:
    using Cards = LiveKind::CardList;
    using MusicInfo = LiveKind::MusicInfo;

    explicit LiveStartInfo(std::shared_ptr<LiveKind> kind = std::make_shared<LiveKind>());
    // For debug starters and tests: a rehearsal with the first deck. It plays one Expert chart, or the Expert charts of
    // four songs that are drawn at random.
    static std::shared_ptr<LiveStartInfo> CreateMock(bool isMedley);

    // Answers all questions whose answer differs between the kinds of live. Never null.
    std::shared_ptr<LiveKind> Kind;
    // Returns Kind as a T, or null when it is of another class.
    template <class T> std::shared_ptr<T> As() const { return std::dynamic_pointer_cast<T>(Kind); }

    // One chart, or the two to four charts of a medley.
    std::vector<std::shared_ptr<ChartModel>> Charts;
    int DeckId = 0;
    int VoltageUseCount = 0;
    int BoostUseCount = 0;
    int AssistStatus = 0;

    // How the live is played. This does not depend on Kind: in a room, for example, the players may attack a raid boss
    // or just play a song.
    ::LiveType LiveType = ::LiveType::Single;
    bool IsMulti = false;
    bool IsRehearsal = false;
    bool IsTraining = false;
    // The screen that the live returns to. The live returns home when this is empty, or when the event
    // BackSceneAvailableTerm no longer accepts points. In a room, that is the event for which the room was opened.
    Type BackSceneType;
    const EventMaster* BackSceneAvailableTerm = nullptr;

    bool IsMedley() const { return Charts.size() > 1; }
    bool IsRaid() const { return Kind->RaidBossMaster(); }
    bool HasTargetScore() const { return Kind->TargetScore().has_value(); }
    bool IsLesson() const;

    std::vector<const ChartMaster*> ChartMasters() const;
    std::vector<int> ChartIds() const;
    // The four main cards of the player's deck DeckId.
    Cards GetMainCards() const;
    // The event whose bonuses strengthen the deck; null outside events.
    const EventMaster* GetBonusEvent() const;
    // The club in which the live takes place. Kind is asked only once, so later changes of the player's club do not
    // count.
    Shared::Objects::Club& Club();
    // What the server is told when the live starts.
    Shared::Services::LiveStartRequest ToRequest() const;

    // Short forms for what Kind answers:
    int EventAggregationId() const { return Kind->EventAggregationId(); }
    const IParameterBonusMaster* ParameterBonusMaster() const { return Kind->ParameterBonusMaster(); }
    MusicInfo GetMusicInfo() const { return Kind->GetMusicInfo(*this); }
    int GetDeckPower() const { return Kind->GetDeckPower(*this); }
    PassiveSkillData GetPassiveSkillData() const { return PassiveSkillData(Kind->GetPassiveCards(*this)); }

private:
    std::optional<Shared::Objects::Club> _club;
};
