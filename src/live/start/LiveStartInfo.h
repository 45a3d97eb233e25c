#pragma once

#include "live/ChartModel.h"
#include "live/rules/PassiveSkillData.h"
#include "live/start/LiveKind.h"

// All that a live is started with. The screens before it fill it in steps; the live and its results share it.
class LiveStartInfo {
public:
    using Cards = LiveKind::CardList;
    using MusicInfo = LiveKind::MusicInfo;

    explicit LiveStartInfo(std::shared_ptr<LiveKind> kind = std::make_shared<LiveKind>());
    // A rehearsal with the first deck: one Expert chart, or those of four songs drawn at random.
    static std::shared_ptr<LiveStartInfo> CreateMock(bool isMedley);

    // What differs between kinds of live is asked here. Never null.
    std::shared_ptr<LiveKind> Kind;
    // The kind as this class of it, or null.
    template <class T> std::shared_ptr<T> As() const { return std::dynamic_pointer_cast<T>(Kind); }

    // One, or the two to four of a medley.
    std::vector<std::shared_ptr<ChartModel>> Charts;
    int DeckId = 0;
    int VoltageUseCount = 0;
    int BoostUseCount = 0;
    int AssistStatus = 0;

    // Rooms and trainings are ways to play: either can be of several kinds.
    ::LiveType LiveType = ::LiveType::Single;
    bool IsMulti = false;
    bool IsRehearsal = false;
    bool IsTraining = false;
    // The presenter to which the live returns; home when it is empty, or when that event is over. In a room the event
    // is the one that the room was opened for.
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
    // Whose bonuses strengthen the deck; null outside events.
    const EventMaster* GetBonusEvent() const;
    // The kind's, as it was when first asked for.
    Shared::Objects::Club& Club();
    // What the server is told.
    Shared::Services::LiveStartRequest ToRequest() const;

    // The kind's answers.
    int EventAggregationId() const { return Kind->EventAggregationId(); }
    const IParameterBonusMaster* ParameterBonusMaster() const { return Kind->ParameterBonusMaster(); }
    MusicInfo GetMusicInfo() const { return Kind->GetMusicInfo(*this); }
    int GetDeckPower() const { return Kind->GetDeckPower(*this); }
    PassiveSkillData GetPassiveSkillData() const { return PassiveSkillData(Kind->GetPassiveCards(*this)); }

private:
    std::optional<Shared::Objects::Club> _club;
};
