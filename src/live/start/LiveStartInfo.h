#pragma once

#include "live/ChartModel.h"
#include "live/rules/PassiveSkillData.h"
#include "live/start/LiveKind.h"

// Everything that a live needs to know when it starts. The screens before the live fill it in step by step. Later, the
// results use the same object.
class LiveStartInfo {
public:
    using Cards = LiveKind::CardList;
    using MusicInfo = LiveKind::MusicInfo;

    explicit LiveStartInfo(std::shared_ptr<LiveKind> kind = std::make_shared<LiveKind>());
    // For debug starters and tests: a rehearsal with the first deck. It has one Expert chart, or with `isMedley` the
    // Expert charts of four random songs.
    static std::shared_ptr<LiveStartInfo> CreateMock(bool isMedley);

    // The kind of live, such as a quest, a raid or a set list of a DJ booth. Never null.
    std::shared_ptr<LiveKind> Kind;
    template <class T> std::shared_ptr<T> As() const { return std::dynamic_pointer_cast<T>(Kind); }

    // One chart, or the two to four charts of a medley.
    std::vector<std::shared_ptr<ChartModel>> Charts;
    int DeckId = 0;
    int VoltageUseCount = 0;
    int BoostUseCount = 0;
    int AssistStatus = 0;

    // How the live is played: alone or in a room, as a rehearsal and so on. What the live is for, such as an attack on
    // a raid boss, is stored in the member Kind.
    ::LiveType LiveType = ::LiveType::Single;
    bool IsMulti = false;
    bool IsRehearsal = false;
    bool IsTraining = false;
    // The screen to which the live returns. Empty for the home screen.
    Type BackSceneType;
    // The event to which the screen BackSceneType belongs, or null. In a room, this is the event for which the room was
    // opened. When the event no longer accepts points, the live returns to the home screen instead.
    const EventMaster* BackSceneAvailableTerm = nullptr;

    bool IsMedley() const { return Charts.size() > 1; }
    bool IsRaid() const { return Kind->RaidBossMaster(); }
    bool HasTargetScore() const { return Kind->TargetScore().has_value(); }
    bool IsLesson() const;

    std::vector<const ChartMaster*> ChartMasters() const;
    std::vector<int> ChartIds() const;
    // The main cards of the player's deck DeckId.
    Cards GetMainCards() const;
    // The event whose bonuses strengthen the deck. Null outside events.
    const EventMaster* GetBonusEvent() const;
    // The club in which the live takes place. It is taken from Kind at the first call. Later changes to the player's
    // club have no effect on it.
    Shared::Objects::Club& Club();
    Shared::Services::LiveStartRequest ToRequest() const;

    int EventAggregationId() const { return Kind->EventAggregationId(); }
    const IParameterBonusMaster* ParameterBonusMaster() const { return Kind->ParameterBonusMaster(); }
    MusicInfo GetMusicInfo() const { return Kind->GetMusicInfo(*this); }
    int GetDeckPower() const { return Kind->GetDeckPower(*this); }
    PassiveSkillData GetPassiveSkillData() const { return PassiveSkillData(Kind->GetPassiveCards(*this)); }

private:
    std::optional<Shared::Objects::Club> _club;
};
