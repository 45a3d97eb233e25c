#pragma once

#include "live/ChartModel.h"
#include "live/rules/PassiveSkillData.h"
#include "shared/objects/Club.h"
#include "shared/services/LiveRecords.h"

class IParameterBonusMaster;
class LiveStartTowerInfo;
struct DJBoothModel;
struct EventMaster;
struct EventMedleySetlistMaster;
struct QuestBlockMaster;
struct RaidBossMaster;

// All that a live is started with. The screens before it fill it in steps; the live and its results share it.
class LiveStartInfo {
public:
    using Cards = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    struct MusicInfo {
        // Both may come from another player: show them literally.
        std::string Title;
        std::string Subtitle;
    };

    // A rehearsal with the first deck: one Expert chart, or those of four songs drawn at random.
    static std::shared_ptr<LiveStartInfo> CreateMock(bool isMedley);

    // One, or the two to four of a medley.
    std::vector<std::shared_ptr<ChartModel>> Charts;
    int DeckId = 0;
    int VoltageUseCount = 0;
    int BoostUseCount = 0;
    int AssistStatus = 0;

    ::LiveType LiveType = ::LiveType::Single;
    bool IsMulti = false;
    bool IsRehearsal = false;
    bool IsTraining = false;
    // The presenter to which the live returns; home when it is empty, or when that event is over.
    Type BackSceneType;
    const EventMaster* BackSceneAvailableTerm = nullptr;

    const EventMedleySetlistMaster* SetlistMaster = nullptr;
    const ::RaidBossMaster* RaidBossMaster = nullptr;
    const ::QuestBlockMaster* QuestBlockMaster = nullptr;
    std::shared_ptr<LiveStartTowerInfo> TowerInfo;

    // Of a DJ booth's set list. SetDJBoothData writes the first four.
    std::optional<Shared::Services::DJBoothLiveData> DJBoothData;
    std::shared_ptr<Shared::Objects::UserProfile> DJBoothOwnerProfile;
    Cards ClubCards;
    bool IsSharedSetList = false;
    bool IsDirectOtherMedley = false; // started straight from another player's club
    bool IsEditingMedley = false;

    bool IsMedley() const { return Charts.size() > 1; }
    bool IsRaid() const { return RaidBossMaster; }
    bool IsQuest() const { return QuestBlockMaster; }
    bool IsTower() const { return TowerInfo != nullptr; }
    bool IsLesson() const;

    std::vector<const ChartMaster*> ChartMasters() const;
    std::vector<int> ChartIds() const;
    // 0 outside events.
    int EventAggregationId() const;
    const IParameterBonusMaster* ParameterBonusMaster() const;
    // What the server is told.
    Shared::Services::LiveStartRequest ToRequest() const;

    // The booth's, the quest's or the player's own, as it was when first asked for.
    Shared::Objects::Club& Club();
    MusicInfo GetMusicInfo() const;
    // The four main cards of the player's deck DeckId.
    Cards GetMainCards() const;
    int GetDeckPower() const;
    PassiveSkillData GetPassiveSkillData() const;

    LiveStartInfo& SetDJBoothData(const DJBoothModel& model, std::string setTitle, bool isSharedSetList);
    // Opens the booth owner's club, if the live was started straight from there, and tells whether it does.
    bool GoToOthersDjBoothOndemand() const;

private:
    const EventMaster* GetBonusEvent() const;

    std::optional<Shared::Objects::Club> _club;
};
